import type {
  WeatherAlertGeometry,
  WeatherAlertGrade,
  WeatherAlertOutline,
} from '../weatherAlerts/weatherAlert'

/** How a weather alert has moved, and where the user's vehicles were. */
export interface WeatherAlertTimeline extends WeatherAlertOutline {
  weatherAlertId: string
  geometries: WeatherAlertGeometry[]
  descriptions: string[]
  vehicleDetails: WeatherAlertVehicle[]
  /** Oldest first. */
  snapshots: WeatherAlertSnapshot[]
}

export interface WeatherAlertVehicle {
  _id: string
  make?: string
  model?: string
  nickName?: string
  photoKey?: string
  year?: number
}

export interface SnapshotDocument {
  timestamp: string
  /** The vehicles inside the alert. */
  vehicleLocations: {
    location: {
      geometry: {coordinates: [longitude: number, latitude: number]}
      properties: {vehicleId: string}
    }
  }[]
  /** The indexes of the timeline's `geometries` and `descriptions`. */
  details: WeatherAlertGrade & {geometryIndex: number; descriptionIndex: number}
}

export interface WeatherAlertSnapshot extends SnapshotDocument {
  /** The timestamp in milliseconds since 1970: the slider reads it while it moves. */
  timestampMs: number
}
