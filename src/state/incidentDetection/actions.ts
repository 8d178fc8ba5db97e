import {
  coordinateWith,
  listWithGaps,
  moment,
  needed,
  number,
  or,
  type Read,
  record,
  text,
} from '../readers'
import {createPlainAction} from '../requests/actions'
import {path} from '../requests/path'

/** Each list has one sample for the same five moments, a second apart; the third is the impact itself. Values
 * that the device could not measure are missing, and a list may be shorter. */
const ImpactSummary = record({
  /** Miles per hour. */
  obdSpeed: listWithGaps(number),
  time: listWithGaps(record({timestamp: needed(moment), offset: text})),
  gps: listWithGaps(coordinateWith({heading: or(number, 0)})),
  /** Where the car was hit, such as "left front". */
  side: text,
  address: text,
})
export type ImpactSummary = Read<typeof ImpactSummary>

/** An impact that a device has detected. */
const IncidentSummary = record({
  _id: needed(text),
  vehicleId: needed(text),
  impactSummary: or(ImpactSummary, {}),
  eventDetails: or(record({timestamp: moment, timezone: text}), {}),
})
export type IncidentSummary = Read<typeof IncidentSummary>

export const FETCH_INCIDENT_SUMMARY = 'incidentDetection/FETCH_INCIDENT_SUMMARY'
export const fetchIncidentSummary = createPlainAction(
  FETCH_INCIDENT_SUMMARY,
  ({eventId}: {eventId: string}) => ({
    request: {url: path`/vehicleevents/${eventId}?summary=true`, answer: IncidentSummary},
  }),
)

export const FETCH_INCIDENT_SUMMARY_CLEANUP = 'incidentDetection/FETCH_INCIDENT_SUMMARY_CLEANUP'
/** Removes a summary whose screen has closed. */
export const fetchIncidentSummaryCleanup = createPlainAction<{vehicleId: string; eventId: string}>(
  FETCH_INCIDENT_SUMMARY_CLEANUP,
)
