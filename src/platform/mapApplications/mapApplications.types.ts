export interface MapPlace {
  latitude: number
  longitude: number
  /** Where directions to the place begin. */
  source?: {latitude: number; longitude: number}
}

export interface MapApplication {
  name: string
  open(): Promise<void>
}

/** The installed applications that can show the place, or the way there. */
export type FindMapApplications = (place: MapPlace) => Promise<MapApplication[]>
