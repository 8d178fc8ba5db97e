import {omitBy, pickBy} from 'es-toolkit'
import {number, object, string} from 'yup'

import {now} from '@/platform/clock/clock'
import {type CareEventRecord, type CareEventValues, isNone} from '@/state/careEvents/actions'
import {fromWholeDistance, readFigure, toWholeDistance} from '@/state/preferredUnits/formFigures'
import type {PreferredUnits} from '@/state/preferredUnits/preferredUnits'
import {round} from '@/state/preferredUnits/round'
import {asSent} from '@/state/writeBack'

/** In the unit that the user sees, and empty while there is no number. */
type Distance = number | ''

/** What the initial values of the forms depend on. */
export interface FormBasis {
  event: CareEventRecord | undefined
  /** The vehicle's odometer, in miles. */
  odometer: number | undefined
  units: PreferredUnits
}

const toMiles = (distance: Distance, before: number | undefined, units: PreferredUnits) =>
  distance === '' ? distance : fromWholeDistance(distance, before, units)

/** Only what differs from the event: others may have changed the rest. */
const findChanges = (
  {status, ...values}: CareEventValues,
  event: Partial<CareEventRecord> = {},
): CareEventValues => ({
  ...pickBy(
    values,
    (value, field) => value !== event[field] && !(isNone(value) && isNone(event[field])),
  ),
  status,
})

export const plannedSchema = object({
  displayName: string().trim().required(),
  serviceCenter: string().required(),
  dueMiles: number().required(),
  notifyMiles: number().required(),
})

/** Without a plan, the current odometer reading is the initial value. */
const plannedMiles = ({event, odometer = 0}: FormBasis) => ({
  dueMiles: event?.dueMiles ?? odometer,
  notifyMiles: event?.notifyMiles ?? odometer,
})

/** The initial values of the form for a planned service. */
export function toPlanned(known: FormBasis) {
  const {event, units} = known
  const {dueMiles, notifyMiles} = plannedMiles(known)
  const today = new Date(now()).toISOString()
  return {
    displayName: event?.displayName ?? '',
    serviceCenter: event?.serviceCenter ?? '',
    dueMiles: toWholeDistance(dueMiles, units) as Distance,
    dueDate: event?.dueDate ?? today,
    notifyMiles: toWholeDistance(notifyMiles, units) as Distance,
    notifyDate: event?.notifyDate ?? today,
    notes: event?.notes,
  }
}

/** Sent with the status "pending", so that a changed event is due again, even if it was completed. */
export function fromPlanned(
  planned: ReturnType<typeof toPlanned>,
  vehicleId: string,
  known: FormBasis,
): CareEventValues {
  const before = plannedMiles(known)
  const values = {
    ...planned,
    dueMiles: toMiles(planned.dueMiles, before.dueMiles, known.units),
    notifyMiles: toMiles(planned.notifyMiles, before.notifyMiles, known.units),
    vehicleId,
    status: 'pending' as const,
  }
  return findChanges(values, known.event)
}

/** Leaves alone what the service has sent in a form that cannot be read, unless the user has replaced it. */
export function withoutUnread(
  values: CareEventValues,
  unchanged: CareEventValues,
  event: Partial<CareEventRecord> = {},
): CareEventValues {
  const sent = asSent(event)
  const isUnread = (value: unknown, field: string) =>
    isNone(event[field as keyof CareEventRecord]) &&
    !isNone(sent?.[field]) &&
    value === unchanged[field as keyof CareEventValues]
  return omitBy(values, isUnread)
}

export const doneSchema = object({
  serviceCenter: string().required(),
  odometer: number().required(),
  displayName: string().trim().required(),
})

const toCents = (price: number) => round(0, price * 100)

/** What is known of the work that is being recorded. A service that was done before is done anew, at another price. */
const knownWork = ({event, odometer}: FormBasis) =>
  event?.completedAt
    ? {odometer}
    : {odometer: event?.odometer ?? odometer, pricePaid: event?.pricePaid}

/** The initial values of the form for a completed service. */
export function toDone(known: FormBasis) {
  const {event, units} = known
  const {odometer: reading, pricePaid = 0} = knownWork(known)
  return {
    completedAt: new Date(now()).toISOString(),
    cents: toCents(pricePaid),
    serviceCenter: event?.serviceCenter ?? '',
    odometer: (reading === undefined ? '' : toWholeDistance(reading, units)) as Distance,
    displayName: event?.displayName ?? '',
    notes: event?.notes,
  }
}

export const fromDone = (
  {completedAt, cents, serviceCenter, odometer, displayName, notes}: ReturnType<typeof toDone>,
  known: FormBasis,
): CareEventValues =>
  findChanges(
    {
      status: 'completed',
      completedAt,
      pricePaid: readFigure(cents, {
        before: knownWork(known).pricePaid,
        show: toCents,
        store: paid => paid / 100,
      }),
      serviceCenter,
      odometer: toMiles(odometer, knownWork(known).odometer, known.units),
      displayName,
      notes,
    },
    known.event,
  )
