import {
  type ReactNode,
  useCallback,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useState,
} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {GestureDetector} from 'react-native-gesture-handler'
import Animated, {useAnimatedStyle} from 'react-native-reanimated'

import {useSharedState} from '@/components/Motion/useSharedState'
import {useBackPress} from '@/navigation/host/useBackPress'
import {useKeptState} from '@/navigation/host/useKept'
import {outOfReach} from '@/platform/accessibility/outOfReach'
import {isWindowGone} from '@/platform/appWindow/appWindow'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import type {BottomSheet} from './bottomSheet.types'
import {BottomSheetContextRegistry} from './bottomSheetContextRegistry'
import {
  type BottomSheetStack,
  isInStack,
  removeFromStack,
  useBottomSheetStack,
} from './bottomSheetStack'
import {EnclosingSheetContext} from './enclosingSheet'
import {SheetFrame} from './SheetFrame'
import {CLOSED, heightAt} from './snapping'
import {type SheetGestureProps, useSheetMotion} from './useSheetMotion'
import {useShownPart} from './useShownPart'

interface BottomSheetModalProps extends SheetGestureProps {
  sheet: BottomSheet
  /** The snap point at which it opens; the last one if there are not so many. */
  index?: number
  /** The style of the sheet, which is as high as its last snap point and as wide as its parent. */
  style?: StyleProp<ViewStyle>
  /** Mounted only while the sheet is open. */
  children: ReactNode
  /** The name of the sheet for screen readers. */
  accessibilityLabel?: string
  onPresented?: (() => void) | null
  onDismiss?: () => void
  /** Called before the back button closes the sheet, which stays open if this returns true. */
  backHandler?: () => boolean
}

/** A sheet over the screen, which can still be used beside it. */
export function BottomSheetModal({
  accessibilityLabel,
  backHandler,
  children,
  index = 0,
  onDismiss,
  onPresented,
  sheet,
  style,
  ...gestureProps
}: BottomSheetModalProps) {
  const {animatedSnapPosition: position, hasPresented, name, snapPoints} = sheet
  const stack = useBottomSheetStack()
  const isOnTop = useSharedState(sheet.isOnTop)
  const [isShown, setIsShown] = useKeptState(`${name} is open`, () => false)
  const [reopenings, setReopenings] = useState(0)
  const handleDismissed = useLatestCallback(() => onDismiss?.())
  const handlePresented = useLatestCallback(() => onPresented?.())

  const leaveStack = useCallback(() => {
    sheet.animatedIsCurrentlyPresentingOrDismissing.set(true)
    removeFromStack(stack, name)
  }, [name, sheet, stack])
  const onRest = useCallback(
    (rested: number) => {
      if (rested === CLOSED) {
        // The sheet may have been opened again meanwhile.
        if (isInStack(stack, name)) return
        setIsShown(false)
        hasPresented.set(false)
        sheet.onDismiss?.()
        handleDismissed()
      } else if (!hasPresented.get()) {
        hasPresented.set(true)
        handlePresented()
      }
    },
    [hasPresented, name, setIsShown, sheet, stack, handleDismissed, handlePresented],
  )
  const {isOnList, listOffset, moveTo, pan} = useSheetMotion(sheet, {
    ...gestureProps,
    isEnabled: isOnTop,
    onRest,
    onThrowAway: leaveStack,
  })

  const dismiss = () => {
    if (!isInStack(stack, name)) return
    leaveStack()
    moveTo(CLOSED)
  }
  const snapToIndex = (to: number) => {
    if (isInStack(stack, name)) moveTo(to)
  }
  useImperativeHandle(sheet.getMountedRef(), () => ({
    present() {
      if (isInStack(stack, name)) return moveTo(index)
      putOnTop(stack, name)
      hasPresented.set(false)
      sheet.animatedIsCurrentlyPresentingOrDismissing.set(true)
      // Set even if the sheet seems to be open: it may have just come to rest at the bottom, and be about to
      // close.
      setIsShown(true)
      if (!isShown) return
      setReopenings(count => count + 1)
      moveTo(index)
    },
    dismiss,
    dismissAll: () => dismissAll(stack),
    snapToIndex,
    expand: () => snapToIndex(snapPoints.get().length - 1),
  }))
  const joinStack = useLatestCallback(() => {
    // It was open in the application's last window.
    if (isShown) putOnTop(stack, name)
  })
  useEffect(() => {
    joinStack()
    return () => removeFromStack(stack, name)
  }, [joinStack, name, stack])
  const leaveWithWindow = useLatestCallback(() => {
    if (isWindowGone() && isShown && !isInStack(stack, name)) onRest(CLOSED)
  })
  // A sheet that is closing when Android takes the window away would be open in the next one. A layout effect, because the
  // stack is still known then.
  useLayoutEffect(() => leaveWithWindow, [leaveWithWindow])
  const setOut = useLatestCallback(() => moveTo(isInStack(stack, name) ? index : CLOSED))
  // In an effect, once the content is mounted, because rendering it takes longer than a frame.
  useEffect(() => {
    if (isShown) setOut()
  }, [isShown, setOut])

  useBackPress(
    () => {
      if (!backHandler?.()) dismiss()
    },
    () => stack.getAnimatedStackRef().current.at(-1) === name,
  )

  const shownPart = useShownPart(stack, name)
  const placeStyle = useAnimatedStyle(() => {
    const points = snapPoints.get()
    return {
      height: heightAt(points.length - 1, points),
      transform: [{translateY: -position.get() * shownPart.get()}],
    }
  })
  const inside = useMemo(
    () => ({sheet, pan, isOnList, listOffset}),
    [isOnList, listOffset, pan, sheet],
  )
  if (!isShown) return null
  return (
    <SheetFrame
      reopenings={reopenings}
      onEscape={() => backHandler === undefined && dismiss()}
      onFocusAt={depth => {
        const isHidden = depth >= position.get()
        if (isHidden) snapToIndex(snapPoints.get().length - 1)
      }}
    >
      <GestureDetector gesture={pan}>
        <Animated.View
          role="region"
          aria-label={accessibilityLabel}
          {...(!isOnTop && outOfReach)}
          style={[styles.sheet, style, placeStyle]}
        >
          <View style={styles.content}>
            <EnclosingSheetContext value={inside}>{children}</EnclosingSheetContext>
          </View>
        </Animated.View>
      </GestureDetector>
    </SheetFrame>
  )
}

/** The sheet that was on top passes its position on, from which the new sheet takes over the map. */
function putOnTop(stack: BottomSheetStack, name: string) {
  const names = stack.getAnimatedStackRef().current
  const before = BottomSheetContextRegistry.get(names.at(-1) ?? '')
  stack.animatedLastTransitionedSnapPosition.set(before?.animatedSnapPosition.get() ?? 0)
  stack.setAnimatedStack([...names, name])
}

function dismissAll(stack: BottomSheetStack) {
  for (const name of [...stack.getAnimatedStackRef().current].reverse())
    BottomSheetContextRegistry.get(name)?.dismiss()
}

const styles = StyleSheet.create({
  // oxlint-disable-next-line layout/stands-beside -- the frame has a size of its own
  sheet: {position: 'absolute', top: '100%', left: 0, right: 0, pointerEvents: 'box-none'},
  // Where the sheet is transparent, the screen takes the touches.
  content: {flex: 1, pointerEvents: 'box-none'},
})
