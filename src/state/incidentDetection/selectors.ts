import type {RootState} from '../rootReducer'

export const selectIncidentSummary = (
  {incidentDetection}: RootState,
  {vehicleId, eventId}: {vehicleId: string; eventId: string},
) => incidentDetection.data?.[vehicleId]?.[eventId]
