import {
  type RealtimeChange,
  additivelyUpdateVehicleStatsFromRealtimeUpdate as update,
} from '@/state/vehicles/actions'

import {createChangeGate} from './createChangeGate'

const speeds = (changes: readonly RealtimeChange[]) =>
  changes.map(({meta, payload}) => [
    meta.vehicleId,
    payload && 'stats' in payload ? payload.stats?.speed?.value : undefined,
  ])
const at = (vehicleId: string, value: number) => update({vehicleId, stats: {speed: {value}}})

const apply = jest.fn<void, [readonly RealtimeChange[]]>()
const applied = () => apply.mock.calls.map(([changes]) => speeds(changes))

beforeEach(() => {
  jest.useFakeTimers()
  apply.mockClear()
})

test('vehicles beside the current one change the store together, at most twice a second', () => {
  const gate = createChangeGate(apply)
  gate.hold(at('b', 1))
  jest.advanceTimersByTime(100)
  gate.hold(at('c', 1))
  gate.hold(at('b', 2))
  jest.advanceTimersByTime(100)
  gate.hold(at('c', 2))
  expect(applied()).toEqual([[['b', 1]]])

  jest.advanceTimersByTime(300)
  const together = [
    ['c', 1],
    ['b', 2],
    ['c', 2],
  ]
  expect(applied()).toEqual([[['b', 1]], together])

  gate.hold(at('b', 3))
  jest.advanceTimersByTime(499)
  expect(apply).toHaveBeenCalledTimes(2)
  jest.advanceTimersByTime(1)
  expect(apply).toHaveBeenCalledTimes(3)

  jest.advanceTimersByTime(1000)
  gate.hold(at('b', 4))
  expect(applied().at(-1)).toEqual([['b', 4]])
})

test('changes of the current vehicle are applied at once, after those that were held before it was current', () => {
  const gate = createChangeGate(apply)
  gate.hold(at('b', 1))
  gate.hold(at('c', 1))
  gate.hold(at('b', 2))
  gate.hold(at('c', 2))
  gate.passAtOnce(at('c', 3))
  expect(applied().at(-1)).toEqual([
    ['c', 1],
    ['c', 2],
    ['c', 3],
  ])
  jest.advanceTimersByTime(500)
  expect(applied().at(-1)).toEqual([['b', 2]])
})
