import type {RootState} from '../rootReducer'

export const selectVehicleRoles = (state: RootState) => state.vehicleRoles.data
