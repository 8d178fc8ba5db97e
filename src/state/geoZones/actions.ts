import {createFenceActions} from '../fences/createFenceActions'
import type {GeoZone} from '../fences/fence'

export const {
  types: geoZoneActionTypes,
  fetch: fetchGeoZones,
  create: createGeoZone,
  update: updateGeoZone,
  remove: deleteGeoZone,
  setDraft: setDraftGeoZone,
  switchActive: switchGeoZone,
} = createFenceActions<GeoZone>({slice: 'geoZones', fence: 'GEO_ZONE', type: 'GEO'})
