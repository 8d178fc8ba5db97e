/*
 * Draws a pill of dots for the card strip, with up to five in view at rest. When animatedIndex
 * changes, nextWindow decides which dot is the first visible one; window stores that result and
 * glidingWindow travels to it. Each Dot derives its index, offset, size and brightness from
 * glidingWindow and animatedPosition, so scrolling and gliding run without React renders.
 */
import {range} from 'es-toolkit'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import Animated, {
  interpolate,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'

import {defaultEase} from '@/components/Motion/easings'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {getSortedVehicleIdsList} from '@/state/vehicles/selectors'
import {useTheme} from '@/themes/useTheme'

import {PAGINATION_DOTS_BORDER_WIDTH, PAGINATION_DOTS_CONTAINER_HEIGHT} from '../../heights'
import {useVehicleSwitcherCardsContext} from '../VehicleSwitcherCardsContext'
import {findDotLook, firstWindow, nextWindow, WINDOW_LENGTH} from './dotWindow'

const SIZE = 8
const MARGIN = 5
const ROOM = SIZE + 2 * MARGIN

interface PaginationDotsProps {
  animatedIndex: Pick<SharedValue<number>, 'get'>
  /** How far the strip has been scrolled. */
  animatedPosition: SharedValue<number>
}

/** One dot for each vehicle. Only a few around the current card are visible. */
export function PaginationDots({animatedIndex, animatedPosition}: PaginationDotsProps) {
  const theme = useTheme()
  const count = useSelector((state: RootState) => getSortedVehicleIdsList(state).length)
  // Worked out once, on mount, and given to both shared values, so that the dots open in place and
  // do not glide there.
  const [first] = useState(() => firstWindow(animatedIndex.get(), count))
  const window = useSharedValue(first)
  const glidingWindow = useSharedValue(first)

  useAnimatedReaction(
    () => animatedIndex.get(),
    (current, before) => {
      // On the first run before is null, which counts as no movement. The decision rests on
      // window, a whole number, because glidingWindow holds fractions during a glide.
      const next = nextWindow(window.get(), before ?? current, current, count)
      // Without this return, a change of card that leaves the window in place would still restart
      // the glide.
      if (next === window.get()) return
      window.set(next)
      glidingWindow.set(withTiming(next, {duration: 300, easing: defaultEase}))
    },
    [count],
  )

  // Five dots make the row 5 * 18 + 10 = 100 wide: the first starts at 10 and the last ends at 90.
  const visibleCount = Math.min(count, WINDOW_LENGTH)
  // One more dot is visible while the window moves.
  const drawnCount = Math.min(count, WINDOW_LENGTH + 1)
  return (
    <View
      aria-hidden
      style={[
        styles.pill,
        {
          backgroundColor: theme['surface/status'],
          borderColor: theme.deviceStatusBarBorder,
          shadowColor: theme['generic/black'],
        },
      ]}
    >
      <View style={[styles.row, {width: visibleCount * ROOM + 2 * MARGIN}]}>
        {range(drawnCount).map(place => (
          <Dot
            key={place}
            place={place}
            drawnCount={drawnCount}
            count={count}
            window={glidingWindow}
            animatedPosition={animatedPosition}
          />
        ))}
      </View>
    </View>
  )
}

interface DotProps {
  place: number
  drawnCount: number
  count: number
  window: SharedValue<number>
  animatedPosition: SharedValue<number>
}

/** Draws any of the visible dots, so that the row needs no more views for a thousand vehicles than for six. */
function Dot({place, drawnCount, count, window, animatedPosition}: DotProps) {
  const theme = useTheme()
  const {snapInterval} = useVehicleSwitcherCardsContext()
  const look = useAnimatedStyle(() => {
    const start = Math.floor(window.get())
    // A place keeps its index while the dot is drawn, then takes the one entering at the other
    // end. With 6 drawn, moving from window 2 to 3 turns place 2 from index 2 into 8, and the
    // other places keep theirs. Adding drawnCount is needed because % gives a negative result when
    // place is below start.
    const index = start + ((((place - start) % drawnCount) + drawnCount) % drawnCount)
    const {scale, opacity} = findDotLook(window.get(), index, count)
    const cardsAway = Math.abs(animatedPosition.get() / snapInterval - index)
    // With 8 vehicles and the window at 3, index 8 is drawn too but has no vehicle, so it stays
    // invisible. Halfway between two cards, both their dots are dimmed to 0.5.
    return {
      opacity: index < count ? opacity * interpolate(cardsAway, [0, 0.75], [1, 0.25], 'clamp') : 0,
      transform: [{translateX: (index - window.get()) * ROOM}, {scale}],
    }
  })
  return <Animated.View style={[styles.dot, {backgroundColor: theme['icon/alerts']}, look]} />
}

const styles = StyleSheet.create({
  pill: {
    borderRadius: PAGINATION_DOTS_CONTAINER_HEIGHT / 2 + PAGINATION_DOTS_BORDER_WIDTH,
    borderWidth: PAGINATION_DOTS_BORDER_WIDTH,
    shadowOffset: {width: 0, height: 3},
    shadowOpacity: 0.1,
    shadowRadius: 5,
    elevation: 1,
  },
  row: {height: PAGINATION_DOTS_CONTAINER_HEIGHT, overflow: 'hidden'},
  dot: {
    position: 'absolute',
    top: (PAGINATION_DOTS_CONTAINER_HEIGHT - SIZE) / 2,
    left: 2 * MARGIN,
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
  },
})
