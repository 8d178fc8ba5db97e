import {act, render, waitFor} from '@testing-library/react'
import {makeMutable} from 'react-native-reanimated'

import {
  type CameraEvent,
  type CameraTarget,
  FOLLOWS_VEHICLE,
  nextCamera,
} from '../camera/nextCamera'
import {useFollowSheetTrip} from './useFollowSheetTrip'

const mockCamera = makeMutable(FOLLOWS_VEHICLE)
const mockFollowed: CameraTarget[] = []
function mockReport(event: CameraEvent) {
  const [next, move] = nextCamera(mockCamera.get(), event)
  if (move?.kind !== 'aim') return mockCamera.set(next)
  const {target} = move
  mockFollowed.push(target)
  mockCamera.set({state: 'following', target})
}
jest.mock('../map/VehiclesMapViewContext', () => ({
  useVehiclesMapViewContext: () => ({animatedCamera: mockCamera, report: mockReport}),
}))
jest.mock('../cards/VehicleSwitcherCardsContext', () => ({
  useVehicleSwitcherCardsContext: () => ({animatedCurrentVehicle: {get: () => ({latest: {}})}}),
}))
let mockTrip: {inProgress: boolean; summary?: object} | undefined
jest.mock('../selection', () => ({useSheetTrip: () => mockTrip}))
jest.mock('../sheets/useIsSheetInUse', () => ({useIsSheetInUse: () => true}))

const [LOW, HALF, TOP] = [100, 400, 700]

const createSheet = (height: number) => ({
  snapPoints: makeMutable<readonly number[]>([LOW, HALF, TOP]),
  animatedSnapPosition: makeMutable(height),
  isOnTop: makeMutable(true),
  animatedIsCurrentlyPresentingOrDismissing: makeMutable<boolean | null>(false),
  animatedIsSnapping: makeMutable(false),
})

let animatedReason: ReturnType<typeof useFollowSheetTrip>
function Sheet({sheet}: {sheet: ReturnType<typeof createSheet>}) {
  animatedReason = useFollowSheetTrip(sheet)
  return null
}

const pass = (milliseconds: number) =>
  act(() => new Promise(resolve => setTimeout(resolve, milliseconds)))

/** Requests that the map moves to the trip, with the sheet at the given height. */
async function openAt(height: number, trip: typeof mockTrip) {
  mockFollowed.length = 0
  mockTrip = trip
  const sheet = createSheet(height)
  const {rerender} = render(<Sheet sheet={sheet} />)
  await pass(30)
  act(() => animatedReason.set('sheetOpened'))
  await pass(400)
  return {
    sheet,
    load(loaded: typeof mockTrip) {
      mockTrip = loaded
      rerender(<Sheet sheet={sheet} />)
    },
  }
}

test.each([
  {name: 'a trip that has ended', inProgress: false, target: 'trip'},
  {name: 'the vehicle that is still on its trip', inProgress: true, target: 'vehicle'},
])('the map goes to $name, once it is loaded', async ({inProgress, target}) => {
  const {load} = await openAt(HALF, {inProgress})
  expect(mockFollowed).toEqual([])
  load({inProgress, summary: {}})
  await waitFor(() => expect(mockFollowed).toEqual([target]))
})

test('the map waits until the sheet leaves it some room, and follows its shape from then on', async () => {
  const {sheet} = await openAt(TOP, {inProgress: false, summary: {}})
  expect(mockFollowed).toEqual([])
  for (const [height, count] of [
    [HALF, 1],
    [LOW, 2],
  ] as const) {
    sheet.animatedIsSnapping.set(true)
    await pass(30)
    sheet.animatedSnapPosition.set(height)
    sheet.animatedIsSnapping.set(false)
    await waitFor(() => expect(mockFollowed).toHaveLength(count))
  }
})
