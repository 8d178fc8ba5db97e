import {act, renderHook, waitFor} from '@testing-library/react'
import {makeMutable} from 'react-native-reanimated'

import {useBoundAndSnap} from './useBoundAndSnap'
import {useOnceAtRest} from './useOnceAtRest'

const animatedIsSnapping = makeMutable(false)
const isOnTop = makeMutable(true)
const sheet = {animatedIsSnapping, isOnTop}
const done: string[] = []

/** Two buttons that move the sheet, and one that only waits for it. */
function useButtons() {
  const snap = () => animatedIsSnapping.set(true)
  const showPhone = useOnceAtRest(sheet, () => done.push('phone'))
  return {
    vehicles: useBoundAndSnap({sheet, snap, bound: () => done.push('vehicles')}),
    vehicle: useBoundAndSnap({sheet, snap, bound: () => done.push('vehicle')}),
    phone() {
      snap()
      showPhone()
    },
  }
}

test.each([
  [['vehicle', 'vehicles'], false, ['vehicles']],
  [['vehicles', 'vehicle'], false, ['vehicle']],
  [['phone', 'vehicle'], false, ['vehicle']],
  [['vehicle', 'phone'], false, ['phone']],
  [['vehicles'], true, []],
] as const)(
  'presses of %j while a sheet moves; another screen covers it: %s',
  async (pressed, isCovered, seen) => {
    done.length = 0
    isOnTop.set(true)
    const {result} = renderHook(useButtons)
    act(() => {
      for (const name of pressed) result.current[name]()
    })
    isOnTop.set(!isCovered)
    animatedIsSnapping.set(false)
    await act(() => new Promise(resolve => setTimeout(resolve, 150)))
    await waitFor(() => expect(done).toEqual(seen))
  },
)
