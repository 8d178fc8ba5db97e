import type {RootState} from '../rootReducer'

export const getDriveAlertSettings = (state: RootState, {vehicleId}: {vehicleId: string}) =>
  state.driveAlerts.data?.[vehicleId]
