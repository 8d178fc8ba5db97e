import {
  either,
  flag,
  list,
  needed,
  number,
  oneOf,
  or,
  position,
  type Read,
  record,
  text,
} from '../readers'
import {sentBack} from '../writeBack'

/** Hours on a weekday, in seconds since the start of the day; day 0 is Sunday. */
const FenceScheduleEntry = record({
  _id: text,
  dayOfWeek: needed(number),
  timeFrom: needed(number),
  timeTo: needed(number),
})
export type FenceScheduleEntry = Read<typeof FenceScheduleEntry>

const owner = {
  vehicleId: needed(text),
  /** The user who made the fence. */
  createdBy: text,
  vin: text,
}
const FenceOwner = record(owner)
export type FenceOwner = Read<typeof FenceOwner>

const fenceMembers = {
  ...owner,
  _id: needed(text),
  name: or(text, ''),
  actions: or(list(text<'PUSH'>), []),
  schedule: or(list(FenceScheduleEntry), []),
  /** The time zone of the hours, such as "America/Chicago". */
  scheduleReferenceTz: text,
  isActive: or(flag, false),
}

/** Notifies the user when the vehicle is driven within given hours. */
export const Curfew = sentBack(
  record({
    ...fenceMembers,
    type: or(oneOf(['TIME']), 'TIME'),
    event: or(list(text<'WITHIN'>), []),
  }),
)
export type Curfew = Read<typeof Curfew>

/** The radius is in metres. The position starts with the latitude. */
const Circle = record({
  type: needed(oneOf(['CIRCLE'])),
  radius: needed(number),
  loc: needed(record({type: or(oneOf(['POINT']), 'POINT'), coordinates: needed(position)})),
})
export type Circle = Read<typeof Circle>

export function centerOf({loc}: Circle) {
  const [latitude, longitude] = loc.coordinates
  return {latitude, longitude}
}

/** Unlike in a circle, positions start with the longitude. The last one repeats the first. */
const Polygon = record({
  type: needed(oneOf(['POLYGON'])),
  loc: needed(record({coordinates: needed(list(position))})),
})
export type Polygon = Read<typeof Polygon>

/** Notifies the user when the vehicle enters or leaves an area. */
export const GeoZone = sentBack(
  record({
    ...fenceMembers,
    type: or(oneOf(['GEO']), 'GEO'),
    event: or(list(text<'ENTER' | 'EXIT'>), []),
    shape: either(Circle, Polygon),
    /** The zoom of the map on which the zone was drawn. */
    zoom: number,
    /** Ids of the tags that are added to trips through the zone. */
    tags: list(text),
  }),
)
export type GeoZone = Read<typeof GeoZone>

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

const newFence = (owner: FenceOwner): Pick<Draft<Fence>, keyof typeof fenceMembers> => ({
  ...owner,
  name: '',
  actions: ['PUSH'],
  schedule: [0, 1, 2, 3, 4, 5, 6].map(wholeDay),
  scheduleReferenceTz: Intl.DateTimeFormat().resolvedOptions().timeZone,
  isActive: true,
})
