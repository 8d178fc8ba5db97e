import {createPlainAction} from '../requests/actions'
import {path} from '../requests/path'
import type {Coordinate} from '../vehicles/vehicle'

/** An impact that a device has detected. */
export interface IncidentSummary {
  _id: string
  vehicleId: string
  impactSummary: ImpactSummary
  eventDetails: {timestamp: string; timezone: string}
}

/** Each list has one sample for the same five moments, a second apart; the third is the impact itself. Values
 * that the device could not measure are missing, and a list may be shorter. */
export interface ImpactSummary {
  /** Miles per hour. */
  obdSpeed?: readonly number[]
  time?: readonly {timestamp: string; offset: string}[]
  gps?: readonly (Coordinate & {heading: number})[]
  /** Where the car was hit, such as "left front". */
  side?: string
  address?: string
}

export const FETCH_INCIDENT_SUMMARY = 'incidentDetection/FETCH_INCIDENT_SUMMARY'
export const fetchIncidentSummary = createPlainAction(
  FETCH_INCIDENT_SUMMARY,
  ({eventId}: {eventId: string}) => ({
    request: {url: path`/vehicleevents/${eventId}?summary=true`},
  }),
)

export const FETCH_INCIDENT_SUMMARY_CLEANUP = 'incidentDetection/FETCH_INCIDENT_SUMMARY_CLEANUP'
/** Removes a summary whose screen has closed. */
export const fetchIncidentSummaryCleanup = createPlainAction<{vehicleId: string; eventId: string}>(
  FETCH_INCIDENT_SUMMARY_CLEANUP,
)
