import {createPreferredUnits} from '@/state/preferredUnits/preferredUnits'

import {findImpactPosition, formatSide, formatSpeedChange, toSamples} from './samples'

const moment = (second: number) => ({timestamp: `2026-05-04T18:00:0${second}Z`, offset: '-0500'})
const time = [0, 1, 2, 3, 4].map(moment)
const at = (latitude: number) => ({latitude, longitude: -87.6, heading: 90})

test('samples are complete although the lists of a report are shorter, or lack positions', () => {
  const gps = [at(41), at(0), at(43), at(44)]
  expect(toSamples({gps, obdSpeed: [34, 33, 19], time: time.slice(0, 3)})).toEqual([
    expect.objectContaining({title: '2s Before Impact', speed: 34, time: '1:00:00 PM'}),
    expect.objectContaining({title: 'Possible Impact', speed: 19, time: '1:00:02 PM'}),
    expect.objectContaining({title: '1s After Impact', speed: undefined, time: undefined}),
  ])
  expect(findImpactPosition({gps})).toMatchObject({latitude: 41})
  expect([toSamples({}), findImpactPosition({})]).toEqual([[], undefined])
})

test.each([
  [{obdSpeed: [31, 20, 0], time}, '50 to 0 km/h in 2 seconds'],
  [{obdSpeed: [31, 20, 0]}, '50 to 0 km/h'],
  [{obdSpeed: [31, 20], time}, undefined],
  [{time}, undefined],
])('%j is shown as "%s"', (summary, told) => {
  expect(formatSpeedChange(summary, createPreferredUnits('metric'))).toBe(told)
})

test.each([
  ['center rear', 'Possible center rear side impact'],
  ['left side', 'Possible left side impact'],
  [undefined, 'Possible impact'],
])('a hit at the side "%s" is a "%s"', (side, told) => {
  expect(formatSide({side})).toBe(told)
})
