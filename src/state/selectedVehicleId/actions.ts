import {createPlainAction} from '../requests/actions'

export const SET = 'selectedVehicleId/SET'
export const setSelectedVehicleId = createPlainAction<string | null>(SET)
