type Position = [longitude: number, latitude: number]

export type WeatherAlertGeometry =
  {type: 'Polygon'; coordinates: Position[][]} | {type: 'MultiPolygon'; coordinates: Position[][][]}

/** How severe the weather is. `severity` is "Moderate", "Severe", "Extreme" or another text. */
export interface WeatherAlertGrade {
  event: string
  severity: string
  certainty: string
  urgency: string
}

/** The fields that an alert and its timeline share. */
export interface WeatherAlertOutline {
  uniqueId: {station: string; state: string; id: string}
  effectiveDate: string
  expireDate: string
  center?: {type: 'Point'; coordinates: Position}
}

/** A current weather alert. */
export interface WeatherAlertRecord extends WeatherAlertGrade, WeatherAlertOutline {
  _id: string
  description: string
  geometry: WeatherAlertGeometry
  /** Present when the alert affects the user's vehicles: only then there is a timeline. */
  userAlertDetails?: unknown
}
