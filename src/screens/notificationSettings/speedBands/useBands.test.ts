import {act, renderHook, waitFor} from '@testing-library/react'

import {createPreferredUnits} from '@/state/preferredUnits/preferredUnits'

import {useBands} from './useBands'

test('a new band is a change, also in the place and colour of a removed one', async () => {
  const stored = [
    {color: '#ff9001', speed: 0},
    {color: '#68b01b', speed: 40},
  ]
  const {result} = renderHook(() => useBands(stored, createPreferredUnits()))
  expect(result.current.isChanged).toBe(false)
  act(() => result.current.remove())
  act(() => result.current.add())
  expect(result.current.read()).toEqual([stored[0], {color: '#68b01b', speed: 15}])
  await waitFor(() => expect(result.current.isChanged).toBe(true))
})

test('a band that was moved and put back is no change, though its handle only knows whole numbers', async () => {
  const stored = [{color: '#ff9001', speed: 25}]
  const {result} = renderHook(() => useBands(stored, createPreferredUnits('metric')))
  for (const [kilometers, isChanged] of [
    [41, true],
    [40, false],
  ] as const) {
    act(() => result.current.bands[0]!.speed.set(kilometers))
    await waitFor(() => expect(result.current.isChanged).toBe(isChanged))
  }
})
