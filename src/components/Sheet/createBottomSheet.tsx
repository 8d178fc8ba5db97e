import {createContext, type ReactNode, useContext, useEffect, useRef, useState} from 'react'
import {useDerivedValue, useSharedValue} from 'react-native-reanimated'

import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import type {BottomSheet, SheetCommands} from './bottomSheet.types'
import {BottomSheetContextRegistry} from './bottomSheetContextRegistry'
import {useBottomSheetStack} from './bottomSheetStack'
import {indexAt} from './snapping'

interface ProviderProps {
  /** Heights above the bottom of the screen, in ascending order. */
  snapPoints: readonly number[]
  children: ReactNode
}

/** Creates the context of a sheet: a provider for everything that uses the sheet, and the hook that reads it. A
 * `BottomSheetModal` draws the sheet itself. */
export function createBottomSheet<Name extends string>(name: Name) {
  const Context = createContext<BottomSheet<Name> | null>(null)

  function Provider({children, snapPoints}: ProviderProps) {
    const sheet = useNewBottomSheet(name, snapPoints)
    return <Context value={sheet}>{children}</Context>
  }

  function useSheet() {
    const sheet = useContext(Context)
    if (!sheet) throw new Error(`There is no provider of ${name} around the component`)
    return sheet
  }

  return {Provider, useSheet}
}

function useNewBottomSheet<Name extends string>(name: Name, points: readonly number[]) {
  const stack = useBottomSheetStack()
  const mounted = useRef<SheetCommands>(null)
  const snapPoints = useSharedValue(points)
  const position = useSharedValue(0)
  const animatedIndex = useDerivedValue(() => indexAt(position.get(), snapPoints.get()))
  const isOnTop = useDerivedValue(() => {
    const names = stack.animatedStack.get()
    return names[names.length - 1] === name
  })
  const hasPresented = useSharedValue(false)
  const isPresentingOrDismissing = useSharedValue<boolean | null>(null)
  const isSnapping = useSharedValue(false)
  const arePointsChanging = useSharedValue(false)
  const [sheet] = useState(
    (): BottomSheet<Name> => ({
      name,
      snapPoints,
      getMountedRef: () => mounted,
      present: () => mounted.current?.present(),
      dismiss: () => mounted.current?.dismiss(),
      dismissAll: () => mounted.current?.dismissAll(),
      snapToIndex: index => mounted.current?.snapToIndex(index),
      expand: () => mounted.current?.expand(),
      animatedIndex,
      animatedSnapPosition: position,
      isOnTop,
      hasPresented,
      animatedIsCurrentlyPresentingOrDismissing: isPresentingOrDismissing,
      animatedIsSnapping: isSnapping,
      animatedAreSnapPointsChanging: arePointsChanging,
    }),
  )

  const heights = points.join()
  const takePoints = useLatestCallback(() => snapPoints.set([...points]))
  useEffect(() => takePoints(), [heights, takePoints])
  useEffect(() => {
    BottomSheetContextRegistry.set(name, sheet)
    return () => {
      // A new screen may have registered its own sheet meanwhile.
      if (BottomSheetContextRegistry.get(name) === sheet) BottomSheetContextRegistry.delete(name)
    }
  }, [name, sheet])
  return sheet
}
