import {createPreferredUnits} from '@/state/preferredUnits/preferredUnits'

import {formatPoint} from './PressedPointMarker'

test.each([
  [
    'imperial',
    {postedSpeed: 55, heading: 46},
    {'Vehicle Speed': '60 MPH', 'Posted Speed': '55 MPH', Direction: 'Northeast'},
  ],
  ['metric', {postedSpeed: 0}, {'Vehicle Speed': '97 KM/H', 'Posted Speed': 'Unavailable'}],
  // The live end of a route has no posted speed.
  ['metric', {heading: 180}, {'Vehicle Speed': '97 KM/H', Direction: 'South'}],
] as const)('a point in %s units with %j', (system, known, told) => {
  const point = {latitude: 41, longitude: -87, actualSpeed: 60.3, ...known}
  expect(formatPoint(point, createPreferredUnits(system))).toEqual(told)
})
