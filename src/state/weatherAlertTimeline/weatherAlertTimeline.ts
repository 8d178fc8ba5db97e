import {
  list,
  listWithGaps,
  moment,
  needed,
  number,
  or,
  type Read,
  record,
  text,
  vehiclePosition,
} from '../readers'
import {
  WeatherAlertGeometry,
  weatherAlertGrade,
  weatherAlertOutline,
} from '../weatherAlerts/weatherAlert'

const WeatherAlertVehicle = record({
  _id: needed(text),
  make: text,
  model: text,
  nickName: text,
  photoKey: text,
  year: number,
})
export type WeatherAlertVehicle = Read<typeof WeatherAlertVehicle>

const Snapshot = record({
  timestamp: needed(moment),
  /** The vehicles inside the alert. */
  vehicleLocations: or(
    list(
      record({
        location: needed(
          record({
            geometry: needed(record({coordinates: needed(vehiclePosition)})),
            properties: needed(record({vehicleId: needed(text)})),
          }),
        ),
      }),
    ),
    [],
  ),
  /** The indexes of the timeline's `geometries` and `descriptions`. */
  details: needed(
    record({...weatherAlertGrade, geometryIndex: needed(number), descriptionIndex: or(number, -1)}),
  ),
})

/** How a weather alert has moved, and where the user's vehicles were. */
export const TimelineDocument = record({
  ...weatherAlertOutline,
  weatherAlertId: text,
  geometries: or(listWithGaps(WeatherAlertGeometry), []),
  descriptions: or(listWithGaps(text<string>), []),
  vehicleDetails: or(list(WeatherAlertVehicle), []),
  /** Oldest first. */
  snapshots: or(list(Snapshot), []),
})

export interface WeatherAlertSnapshot extends Read<typeof Snapshot> {
  /** The timestamp in milliseconds since 1970: the slider reads it while it moves. */
  timestampMs: number
}

export interface WeatherAlertTimeline extends Read<typeof TimelineDocument> {
  snapshots: WeatherAlertSnapshot[]
}
