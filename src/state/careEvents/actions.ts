import {omit} from 'es-toolkit'

import {list, moment, needed, number, or, type Read, record, text} from '../readers'
import {createAction} from '../requests/actions'
import {changing} from '../requests/change'
import {findNewRecord} from '../requests/lostAnswer'
import type {PatchOperation} from '../requests/patchOperation'
import {path} from '../requests/path'
import {sentBack} from '../writeBack'

export type CareEventStatus = 'pending' | 'upcoming' | 'overdue' | 'completed' | 'skipped'

/** A service that a vehicle needs or has had, such as an oil change. Distances are odometer readings in miles. */
const CareEventRecord = sentBack(
  record({
    _id: needed(text),
    vehicleId: needed(text),
    /** Only the service sets "upcoming" and "overdue". */
    status: or(text<CareEventStatus>, 'pending'),
    displayName: or(text, ''),
    serviceCenter: text,
    dueMiles: number,
    notifyMiles: number,
    dueDate: moment,
    notifyDate: moment,
    notes: text,
    completedAt: moment,
    /** At completion. */
    odometer: number,
    /** In units of the currency, such as 45.99. */
    pricePaid: number,
    /** "manual" when the user has created or changed it. */
    origin: text,
  }),
)
export type CareEventRecord = Read<typeof CareEventRecord>

/** Empty values mean that there is none. */
export type CareEventValues = {
  [Field in keyof Omit<CareEventRecord, '_id' | 'origin'>]?: CareEventRecord[Field] | '' | null
}

interface OneCareEvent {
  vehicleId: string
  careEventId: string
}

const listUrl = (vehicleId: string) => path`/vehicles/${vehicleId}/careevents`
const eventUrl = ({vehicleId, careEventId}: OneCareEvent) =>
  path`/vehicles/${vehicleId}/careevents/${careEventId}`

const origin = 'manual'

export const FETCH_CARE_EVENTS = 'care/FETCH_CARE_EVENTS'
export const fetchCareEvents = createAction(
  FETCH_CARE_EVENTS,
  ({vehicleId}: {vehicleId: string}) => ({
    request: {url: listUrl(vehicleId), answer: list(CareEventRecord)},
  }),
  ({vehicleId}) => ({vehicleId}),
)

export const FETCH_CARE_EVENT_BY_ID = 'care/FETCH_CARE_EVENT_BY_ID'
export const fetchCareEventById = createAction(FETCH_CARE_EVENT_BY_ID, (event: OneCareEvent) => ({
  request: {url: eventUrl(event), answer: CareEventRecord},
}))

export const CREATE_CARE_EVENT = 'care/CREATE_CARE_EVENT'
export const createCareEvent = createAction(
  CREATE_CARE_EVENT,
  ({vehicleId, values}: {vehicleId: string; values: CareEventValues}) => ({
    request: {
      url: listUrl(vehicleId),
      method: 'POST',
      data: {...values, origin},
      answer: CareEventRecord,
    },
  }),
  ({vehicleId, values}) =>
    changing([{vehicleId, values}], {
      records: [],
      fetchAgain: () => [fetchCareEvents({vehicleId})],
      whenUnanswered: findNewRecord({
        // The service calculates the status itself.
        sent: omit(values, ['status']),
        read: () => fetchCareEvents({vehicleId}),
        select: ({careEvents}) => careEvents.data,
        update: careEventId => updateCareEvent({vehicleId, careEventId, values}),
      }),
    }),
)

function changingEvent<Changed extends OneCareEvent>(changed: Changed) {
  const {vehicleId, careEventId} = changed
  return changing([changed], {
    records: [`${vehicleId}/careEvents/${careEventId}`],
    fetchAgain: () => [fetchCareEvents({vehicleId})],
  })
}

export const UPDATE_CARE_EVENT = 'care/UPDATE_CARE_EVENT'
export const updateCareEvent = createAction(
  UPDATE_CARE_EVENT,
  ({values, ...event}: OneCareEvent & {values: CareEventValues}) => ({
    request: {url: eventUrl(event), method: 'PATCH', data: toPatch({...values, origin})},
  }),
  changingEvent,
)

export const DELETE_CARE_EVENT = 'care/DELETE_CARE_EVENT'
export const deleteCareEvent = createAction(
  DELETE_CARE_EVENT,
  (event: OneCareEvent) => ({request: {url: eventUrl(event), method: 'DELETE'}}),
  changingEvent,
)

/** Whether a value means that there is none. */
export const isNone = (value: unknown) => value === '' || value === null || value === undefined

/** An empty value removes the field. */
export const toPatch = (values: object) =>
  Object.entries(values).map(
    ([field, value]): PatchOperation => ({
      op: isNone(value) ? 'remove' : 'add',
      path: `/${field}`,
      value,
    }),
  )
