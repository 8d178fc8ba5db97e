import {createFenceActions} from '../fences/createFenceActions'
import type {GeoZone} from '../fences/fence'

export const geoZoneActions = createFenceActions<GeoZone>({
  slice: 'geoZones',
  fence: 'GEO_ZONE',
  type: 'GEO',
})

export const {
  types: geoZoneActionTypes,
  fetch: fetchGeoZones,
  setDraft: setDraftGeoZone,
  editDraft: editDraftGeoZone,
  switchActive: switchGeoZone,
} = geoZoneActions
