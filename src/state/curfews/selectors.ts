import {createFencesListSelector} from '../fences/createFencesListSelector'

export const getCurfewsListBySelectedVehicleId = createFencesListSelector(state => state.curfews)
