import {createFenceSlice, type FencesState} from '../fences/createFenceSlice'
import type {GeoZone} from '../fences/fence'
import type {SliceReducer} from '../requests/createSlice'
import {geoZoneActions} from './actions'

export const geoZonesReducer: SliceReducer<FencesState<GeoZone>> = createFenceSlice(geoZoneActions)
