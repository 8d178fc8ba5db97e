import {createFencesListSelector} from '../fences/createFencesListSelector'

export const getGeoZonesListBySelectedVehicleId = createFencesListSelector(state => state.geoZones)
