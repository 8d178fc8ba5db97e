import {number, object, string} from 'yup'

import {now} from '@/platform/clock/clock'
import type {CareEventRecord, CareEventValues} from '@/state/careEvents/actions'
import type {PreferredUnits} from '@/state/preferredUnits/preferredUnits'
import {round} from '@/state/preferredUnits/round'

type Distances = Pick<PreferredUnits, 'toPreferredDistance' | 'fromPreferredDistance'>

/** Distances are in the unit that the user reads, and empty while there is no number. */
type Distance = number | ''

interface KnownToForm {
  event: CareEventRecord | undefined
  /** In miles. */
  odometer: number | undefined
  units: Distances
}

const toWhole = (miles: number, {toPreferredDistance}: Distances) =>
  round(0, toPreferredDistance(miles))

const toMiles = (distance: Distance, {fromPreferredDistance}: Distances) =>
  distance === '' ? distance : fromPreferredDistance(distance)

export const plannedSchema = object({
  displayName: string().required(),
  serviceCenter: string().required(),
  dueMiles: number().required(),
  notifyMiles: number().required(),
})

/** What the user plans. */
export function toPlanned({event, odometer = 0, units}: KnownToForm) {
  const today = new Date(now()).toISOString()
  return {
    displayName: event?.displayName ?? '',
    serviceCenter: event?.serviceCenter ?? '',
    dueMiles: toWhole(event?.dueMiles ?? odometer, units) as Distance,
    dueDate: event?.dueDate ?? today,
    notifyMiles: toWhole(event?.notifyMiles ?? odometer, units) as Distance,
    notifyDate: event?.notifyDate ?? today,
    notes: event?.notes,
  }
}

/** A plan that was changed is to be carried out, also if it had been already. */
export const fromPlanned = (
  planned: ReturnType<typeof toPlanned>,
  vehicleId: string,
  units: Distances,
): CareEventValues => ({
  ...planned,
  dueMiles: toMiles(planned.dueMiles, units),
  notifyMiles: toMiles(planned.notifyMiles, units),
  vehicleId,
  status: 'pending',
})

export const doneSchema = object({
  serviceCenter: string().required(),
  odometer: number().required(),
  displayName: string().required(),
})

/** What was done. */
export function toDone({event, odometer, units}: KnownToForm) {
  const reading = event?.odometer ?? odometer
  return {
    completedAt: event?.completedAt ?? new Date(now()).toISOString(),
    cents: round(0, (event?.pricePaid ?? 0) * 100),
    serviceCenter: event?.serviceCenter ?? '',
    odometer: (reading === undefined ? '' : toWhole(reading, units)) as Distance,
    displayName: event?.displayName ?? '',
    notes: event?.notes,
  }
}

export const fromDone = (
  {completedAt, cents, serviceCenter, odometer, displayName, notes}: ReturnType<typeof toDone>,
  units: Distances,
): CareEventValues => ({
  status: 'completed',
  completedAt,
  pricePaid: cents / 100,
  serviceCenter,
  odometer: toMiles(odometer, units),
  displayName,
  notes,
})
