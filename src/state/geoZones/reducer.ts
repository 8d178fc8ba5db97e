import {createFenceSlice} from '../fences/createFenceSlice'
import type {GeoZone} from '../fences/fence'
import {geoZoneActionTypes} from './actions'

export const geoZonesReducer = createFenceSlice<GeoZone>(geoZoneActionTypes)
