/** Hours on a weekday, in seconds since the start of the day; day 0 is Sunday. */
export interface FenceScheduleEntry {
  _id?: string
  dayOfWeek: number
  timeFrom: number
  timeTo: number
}

export interface FenceOwner {
  vehicleId: string
  /** The user who made the fence. */
  createdBy: string
  vin?: string
}

interface FenceMembers extends FenceOwner {
  _id: string
  name: string
  actions: 'PUSH'[]
  schedule: readonly FenceScheduleEntry[]
  /** The time zone of the hours, such as "America/Chicago". */
  scheduleReferenceTz: string
  isActive: boolean
}

/** Notifies the user when the vehicle is driven within given hours. */
export interface Curfew extends FenceMembers {
  type: 'TIME'
  event: 'WITHIN'[]
}

/** Notifies the user when the vehicle enters or leaves an area. */
export interface GeoZone extends FenceMembers {
  type: 'GEO'
  event: ('ENTER' | 'EXIT')[]
  shape?: Circle | Polygon
  /** The zoom of the map on which the zone was drawn. */
  zoom?: number
  /** Ids of the tags that are added to trips through the zone. */
  tags?: string[]
}

/** The radius is in metres. */
export interface Circle {
  type: 'CIRCLE'
  radius: number
  loc: {type: 'POINT'; coordinates: [latitude: number, longitude: number]}
}

/** Unlike in a circle, positions start with the longitude. The last one repeats the first. */
export interface Polygon {
  type: 'POLYGON'
  loc: {coordinates: [longitude: number, latitude: number][]}
}

export type Fence = Curfew | GeoZone

/** A fence while it is edited. A new one has no id yet. */
export type Draft<Edited extends Fence> = Omit<Edited, '_id'> & {_id?: string}

/** Whether the service has the fence already. */
export const isStored = <Edited extends Fence>(
  draft: Draft<Edited>,
): draft is Draft<Edited> & Edited => Boolean(draft._id)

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

export const wholeDay = (dayOfWeek: number): FenceScheduleEntry => ({
  dayOfWeek,
  timeFrom: 0,
  timeTo: LAST_MINUTE_OF_DAY,
})

const newFence = (owner: FenceOwner): Omit<FenceMembers, '_id'> => ({
  ...owner,
  name: '',
  actions: ['PUSH'],
  schedule: [0, 1, 2, 3, 4, 5, 6].map(wholeDay),
  scheduleReferenceTz: Intl.DateTimeFormat().resolvedOptions().timeZone,
  isActive: true,
})
