import {
  either,
  filled,
  list,
  moment,
  needed,
  oneOf,
  or,
  position,
  type Read,
  record,
  text,
} from '../readers'

const area = filled(list(filled(list(position))))

export const WeatherAlertGeometry = either(
  record({type: needed(oneOf(['MultiPolygon'])), coordinates: needed(filled(list(area)))}),
  record({type: or(oneOf(['Polygon']), 'Polygon'), coordinates: needed(area)}),
)
export type WeatherAlertGeometry = Read<typeof WeatherAlertGeometry>

/** How severe the weather is. `severity` is "Moderate", "Severe", "Extreme" or another text. */
export const weatherAlertGrade = {
  event: or(text, 'NWS Alert'),
  severity: text,
  certainty: text,
  urgency: text,
}

/** The fields that an alert and its timeline share. */
export const weatherAlertOutline = {
  uniqueId: record({station: needed(text), state: needed(text), id: needed(text)}),
  effectiveDate: moment,
  expireDate: moment,
  center: record({coordinates: needed(position)}),
}

/** A current weather alert. */
export const WeatherAlertRecord = record({
  ...weatherAlertGrade,
  ...weatherAlertOutline,
  _id: needed(text),
  description: text,
  geometry: needed(WeatherAlertGeometry),
  /** Present when the alert affects the user's vehicles: only then there is a timeline. */
  userAlertDetails: (details: unknown): unknown => details ?? undefined,
})
export type WeatherAlertRecord = Read<typeof WeatherAlertRecord>
