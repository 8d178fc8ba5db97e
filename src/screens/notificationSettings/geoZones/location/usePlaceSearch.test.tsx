import {act, renderHook} from '@testing-library/react'

import {placeSearch} from '@/platform/placeSearch/placeSearch'

import {usePlaceSearch} from './usePlaceSearch'

jest.mock('@/platform/placeSearch/placeSearch', () => ({
  placeSearch: {
    find: jest.fn(async (typed: string) => [{id: typed, description: typed}]),
    locate: jest.fn(async ({id}: {id: string}) => ({latitude: id.length, longitude: 0})),
  },
}))

const PAUSE = 200

function search() {
  const find = jest.fn()
  const {result} = renderHook(() => usePlaceSearch(find))
  return {
    find,
    result,
    type: (text: string) => act(() => result.current.type(text)),
    wait: () => act(() => jest.advanceTimersByTimeAsync(PAUSE)),
  }
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('a user who does not wait for the list gets the first place for the complete text', async () => {
  const {find, result, type, wait} = search()
  type('4')
  await wait()
  expect(result.current.findings).toMatchObject([{id: '4'}])
  type('412 Cedar')
  act(() => result.current.pickFirst())
  expect([result.current.findings, find.mock.calls]).toEqual([null, []])
  await wait()
  expect(find.mock.calls).toEqual([[{latitude: '412 Cedar'.length, longitude: 0}]])
})

test('another attempt is seen to be under way', async () => {
  const {result, type, wait} = search()
  jest.mocked(placeSearch.find).mockRejectedValueOnce(new Error())
  type('412')
  await wait()
  expect(result.current.findings).toBe('failed')
  act(() => result.current.retry())
  expect(result.current.findings).toBeNull()
  await wait()
  expect(result.current.findings).toHaveLength(1)
})
