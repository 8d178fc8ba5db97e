type Position = [longitude: number, latitude: number]

export type WeatherAlertGeometry =
  {type: 'Polygon'; coordinates: Position[][]} | {type: 'MultiPolygon'; coordinates: Position[][][]}

/** How grave the weather is. `severity` is "Moderate", "Severe", "Extreme" or something else. */
export interface WeatherAlertGrade {
  event: string
  severity: string
  certainty: string
  urgency: string
}

/** What an alert and its timeline have in common. */
export interface WeatherAlertOutline {
  uniqueId: {station: string; state: string; id: string}
  effectiveDate: string
  expireDate: string
  center?: {type: 'Point'; coordinates: Position}
}

/** A weather alert in force. */
export interface WeatherAlertRecord extends WeatherAlertGrade, WeatherAlertOutline {
  _id: string
  description: string
  geometry: WeatherAlertGeometry
  /** Present when the alert concerns the user's vehicles: only then it has a timeline. */
  userAlertDetails?: unknown
}
