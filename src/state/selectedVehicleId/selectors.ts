import type {RootState} from '../rootReducer'

export const selectSelectedVehicleId = (state: RootState) => state.selectedVehicleId.data
