import type {ActiveMarkerMovementReason, LocationSnapshot} from '../map/activeMarkerMovement'
import {findSummaryEnd, findSummaryEndOfMove} from './summaryEnd'

const before = '2024-03-01T08:00:00Z'
const locationHistory = {
  value: [
    {
      geometry: {coordinates: [-87.6, 41.9] as [number, number]},
      properties: {heading: 0, speed: 30, timestamp: before},
    },
  ],
}

test.each([
  ['drives and reports every 5 seconds', {isRunning: true, interval: 5000}, before],
  ['drives and does not tell how often it reports', {isRunning: true, interval: undefined}, before],
  ['drives and reports every 15 seconds', {isRunning: true, interval: 15_000}, undefined],
  ['is parked', {isRunning: false, interval: 5000}, undefined],
])('of a vehicle that %s', (_what, {isRunning, interval}, end) => {
  const deviceInformation = {realTimeDataIntervalMs: interval}
  const stats = {isRunning, deviceInformation, locationHistory}
  expect(findSummaryEnd({_id: 'V1', stats})).toBe(end)
})

const points = ['from', 'missed', 'to'].map(
  (locationLastUpdated): LocationSnapshot => ({latitude: 0, longitude: 0, locationLastUpdated}),
)
const [from, missed, to] = points as [LocationSnapshot, LocationSnapshot, LocationSnapshot]

test.each<[ActiveMarkerMovementReason, LocationSnapshot[], string | undefined]>([
  ['regularUpdateAnimated_5SecondsConfig', [from, to], 'from'],
  ['fallbackDistanceBasedAnimated_5SecondsConfig', [from, to], 'from'],
  ['toSecondLastImmediateAndFurtherAnimated_5SecondsConfig', [from, missed, to], 'missed'],
  ['toSecondLastImmediateAndFurtherImmediate_5SecondsConfig', [from, missed, to], undefined],
  ['parkedImmediate_5SecondsConfig', [from, to], undefined],
])('of a move for the reason %s', (reason, locationSnapshots, end) => {
  const rest = {contextualPastLocationSnapshot: null, secondLastLocationSnapshot: null}
  expect(findSummaryEndOfMove({reason, locationSnapshots, ...rest})).toBe(end)
})
