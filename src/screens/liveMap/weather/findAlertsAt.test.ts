/*
 * Checks which alerts `findAlertsAt` returns for a place, and in which order. The squares overlap
 * so that one place can lie in several alerts, in a hole or between two parts.
 */
import type {WeatherAlertGeometry, WeatherAlertRecord} from '@/state/weatherAlerts/weatherAlert'

import {findAlertsAt} from './findAlertsAt'

/**
 * Longitude comes first, as in GeoJSON, whereas `findAlertsAt` takes an object with named
 * coordinates.
 */
type Ring = [longitude: number, latitude: number][]

const square = (west: number, south: number, size: number): Ring => [
  [west, south],
  [west + size, south],
  [west + size, south + size],
  [west, south + size],
  [west, south],
]

const alert = (_id: string, geometry: WeatherAlertGeometry): WeatherAlertRecord => ({
  _id,
  geometry,
  event: 'Wind Advisory',
  severity: 'Moderate',
  certainty: 'Likely',
  urgency: 'Expected',
  description: '',
  effectiveDate: '2026-03-07T12:00:00Z',
  expireDate: '2026-03-08T12:00:00Z',
  uniqueId: {station: 'KLOT', state: 'IL', id: _id},
})

/**
 * 'whole' spans -90 to -80 and 40 to 50 and contains the others. The hole of 'holed' spans -89 to
 * -87 and 41 to 43, so -88, 42 lies in it.
 */
const alerts = [
  alert('whole', {type: 'Polygon', coordinates: [square(-90, 40, 10)]}),
  alert('holed', {type: 'Polygon', coordinates: [square(-90, 40, 4), square(-89, 41, 2)]}),
  alert('parted', {
    type: 'MultiPolygon',
    coordinates: [[square(-86, 41, 1)], [square(-83, 44, 2)]],
  }),
]
const [whole, , parted] = alerts

// In the last row 'parted' does not cover the place but still comes first, followed by the others
// in the order of the list.
test.each([
  ['in the area of one alone', -81, 41, whole!, ['whole']],
  ['in the hole of another', -88, 42, whole!, ['whole', 'holed']],
  ['in the second part of another', -82, 45, whole!, ['whole', 'parted']],
  ['between the parts', -84, 42, whole!, ['whole']],
  // The label of an alert may stand beside its area.
  ['beside the pressed one', -88, 42, parted!, ['parted', 'whole', 'holed']],
])('a press %s', (_, longitude, latitude, pressed, found) => {
  expect(findAlertsAt({latitude, longitude}, pressed, alerts).map(({_id}) => _id)).toEqual(found)
})
