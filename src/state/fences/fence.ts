/** Hours of a weekday, in seconds since the start of the day; 0 is Sunday. */
export interface FenceScheduleEntry {
  _id?: string
  dayOfWeek: number
  timeFrom: number
  timeTo: number
}

interface FenceOwner {
  vehicleId: string
  /** The user who made the fence. */
  createdBy: string
  vin?: string
}

interface FenceMembers extends FenceOwner {
  _id: string
  name: string
  actions: 'PUSH'[]
  schedule: FenceScheduleEntry[]
  /** The time zone that the hours are meant in, such as "America/Chicago". */
  scheduleReferenceTz: string
  isActive: boolean
}

/** The vehicle is driven within given hours. */
export interface Curfew extends FenceMembers {
  type: 'TIME'
  event: 'WITHIN'[]
}

/** The vehicle enters or leaves a place. */
export interface GeoZone extends FenceMembers {
  type: 'GEO'
  event: ('ENTER' | 'EXIT')[]
  shape?: Circle | Polygon
  /** The zoom of the map on which the zone was drawn. */
  zoom?: number
  /** Ids of the tags that trips through the zone get. */
  tags?: string[]
}

/** The radius is in metres. */
interface Circle {
  type: 'CIRCLE'
  radius: number
  loc: {type: 'POINT'; coordinates: [latitude: number, longitude: number]}
}

/** Unlike a circle's, its positions start with the longitude. The last one repeats the first. */
interface Polygon {
  type: 'POLYGON'
  loc: {coordinates: [longitude: number, latitude: number][]}
}

export type Fence = Curfew | GeoZone

/** A fence as it is edited: the service has not seen a new one yet. */
export type Draft<Edited extends Fence> = Omit<Edited, '_id'> & {_id?: string}

export const newCurfew = (owner: FenceOwner): Draft<Curfew> => ({
  ...newFence(owner),
  type: 'TIME',
  event: ['WITHIN'],
})

export const newGeoZone = (owner: FenceOwner): Draft<GeoZone> => ({
  ...newFence(owner),
  type: 'GEO',
  event: ['ENTER', 'EXIT'],
  tags: [],
})

const LAST_MINUTE_OF_DAY = 86_340

const newFence = (owner: FenceOwner): Omit<FenceMembers, '_id'> => ({
  ...owner,
  name: '',
  actions: ['PUSH'],
  schedule: [0, 1, 2, 3, 4, 5, 6].map(dayOfWeek => ({
    dayOfWeek,
    timeFrom: 0,
    timeTo: LAST_MINUTE_OF_DAY,
  })),
  scheduleReferenceTz: Intl.DateTimeFormat().resolvedOptions().timeZone,
  isActive: true,
})
