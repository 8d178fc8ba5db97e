import {act, renderHook, waitFor} from '@testing-library/react'
import {makeMutable} from 'react-native-reanimated'

import {createWishes} from './createWishes'
import {useFollowWithCards} from './useFollowWithCards'
import {useOnceCardsRest} from './useOnceCardsRest'

const mockSheet = {
  animatedIsSnapping: makeMutable(false),
  isOnTop: makeMutable(true),
  snapToIndex: () => mockSheet.animatedIsSnapping.set(true),
}
jest.mock('../cards/cardsSheet', () => ({
  useVehicleSwitcherCardsBottomSheetContext: () => mockSheet,
}))
const mockShown: string[] = []
const mockMap = {follow: (target: string) => mockShown.push(target), wish: createWishes()}
jest.mock('../map/VehiclesMapViewContext', () => ({useMapCamera: () => mockMap}))

/** Buttons that move the cards, and one for a map beside them. */
function useButtons() {
  const follow = useFollowWithCards()
  const onceCardsRest = useOnceCardsRest()
  return {
    vehicles: () => follow('vehicles', 0),
    vehicle: () => follow('vehicle', 1),
    besideCards: () => follow('vehicle', null),
    phone() {
      mockSheet.snapToIndex()
      onceCardsRest(() => mockShown.push('phone'))
    },
  }
}

test.each([
  [['vehicle', 'vehicles'], false, ['vehicles']],
  [['vehicles', 'vehicle'], false, ['vehicle']],
  [['phone', 'vehicle'], false, ['vehicle']],
  [['vehicle', 'phone'], false, ['phone']],
  [['phone', 'besideCards'], false, ['vehicle']],
  [['vehicles'], true, []],
] as const)(
  'presses of %j while the cards move; another sheet covers them: %s',
  async (pressed, isCovered, shown) => {
    mockShown.length = 0
    mockSheet.isOnTop.set(true)
    const {result} = renderHook(useButtons)
    act(() => {
      for (const name of pressed) result.current[name]()
    })
    mockSheet.isOnTop.set(!isCovered)
    mockSheet.animatedIsSnapping.set(false)
    await act(() => new Promise(resolve => setTimeout(resolve, 150)))
    await waitFor(() => expect(mockShown).toEqual(shown))
  },
)
