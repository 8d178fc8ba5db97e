import {createPlainAction} from '../requests/actions'
import {path} from '../requests/path'
import type {Coordinate} from '../vehicles/vehicle'

/** An impact that a device has felt. The lists hold a sample each for the same moments, in their order. */
export interface IncidentSummary {
  _id: string
  vehicleId: string
  impactSummary: {
    /** Miles per hour. */
    obdSpeed: number[]
    time: {timestamp: string; offset: string}[]
    gps: (Coordinate & {heading: number})[]
    /** Where the car was hit, such as "left front". */
    side: string
    address: string
  }
  eventDetails: {timestamp: string; timezone: string}
}

export const FETCH_INCIDENT_SUMMARY = 'incidentDetection/FETCH_INCIDENT_SUMMARY'
export const fetchIncidentSummary = createPlainAction(
  FETCH_INCIDENT_SUMMARY,
  ({eventId}: {eventId: string}) => ({
    request: {url: path`/vehicleevents/${eventId}?summary=true`},
  }),
)

export const FETCH_INCIDENT_SUMMARY_CLEANUP = 'incidentDetection/FETCH_INCIDENT_SUMMARY_CLEANUP'
/** Forgets a summary whose screen has closed. */
export const fetchIncidentSummaryCleanup = createPlainAction<{vehicleId: string; eventId: string}>(
  FETCH_INCIDENT_SUMMARY_CLEANUP,
)
