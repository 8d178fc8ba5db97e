/*
 * Checks the alerts that `findPressedWeatherAlerts` returns, with and without a pressed label. The
 * order of `alerts` matters here, because without a label the last alert that covers the place
 * counts as the topmost.
 */
import type {WeatherAlertGeometry, WeatherAlertRecord} from '@/state/weatherAlerts/weatherAlert'

import {findPressedWeatherAlerts} from './findPressedWeatherAlerts'

type Ring = [longitude: number, latitude: number][]

/**
 * The first corner is repeated at the end, since a GeoJSON ring must be closed.
 */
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

const alerts = [
  alert('whole', {type: 'Polygon', coordinates: [square(-90, 40, 10)]}),
  alert('holed', {type: 'Polygon', coordinates: [square(-90, 40, 4), square(-89, 41, 2)]}),
  alert('parted', {
    type: 'MultiPolygon',
    coordinates: [[square(-86, 41, 1)], [square(-83, 44, 2)]],
  }),
]
/**
 * Its areas do not cover the place in the last row, so only the label can bring it into that
 * result.
 */
const parted = alerts.at(-1)

// At -88, 42 the list yields 'whole' and 'holed'. The last one moves to the front and its
// duplicate is dropped, which gives 'holed', 'whole'. With 'parted' as the label, both keep their
// order behind it.
test.each([
  ['beside all', -70, 41, undefined, []],
  ['in one area', -81, 41, undefined, ['whole']],
  ['in the hole of the topmost', -88, 42, undefined, ['holed', 'whole']],
  ['in the second part of the topmost', -82, 45, undefined, ['parted', 'whole']],
  ['between the parts', -84, 42, undefined, ['whole']],
  // The label may be outside the area.
  ['on the label of another', -88, 42, parted, ['parted', 'whole', 'holed']],
])('a press %s', (_, longitude, latitude, labelled, found) => {
  const pressed = findPressedWeatherAlerts({latitude, longitude}, alerts, labelled)
  expect(pressed.map(({_id}) => _id)).toEqual(found)
})
