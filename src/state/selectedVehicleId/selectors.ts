import type {RootState} from '../rootReducer'

export const selectRememberedVehicleId = (state: RootState) => state.selectedVehicleId.data
