import {createFenceActions} from '../fences/createFenceActions'
import {GeoZone} from '../fences/fence'

export const geoZoneActions = createFenceActions({
  slice: 'geoZones',
  fence: 'GEO_ZONE',
  type: 'GEO',
  record: GeoZone,
})

export const {
  fetch: fetchGeoZones,
  setDraft: setDraftGeoZone,
  editDraft: editDraftGeoZone,
  switchActive: switchGeoZone,
} = geoZoneActions
