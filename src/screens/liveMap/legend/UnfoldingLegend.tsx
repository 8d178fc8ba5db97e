import {type ReactNode, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated'

import {clipped} from '@/components/Layout/clipped'
import {RoundedContainerWithShadowView} from '@/components/Layout/RoundedContainerWithShadowView'
import {withSpring} from '@/components/Motion/withSpring'
import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {Text} from '@/components/Text/Text'
import {outOfReach} from '@/platform/accessibility/outOfReach'
import {playHaptic} from '@/platform/haptics/haptics'
import {Pressable} from '@/platform/presses/Pressable'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {ToggleableViewMoreChevronSvg} from '../ToggleableViewMoreChevronSvg'
import {isHardToSeeOnDark} from '../tripMap/lineLook'
import type {LegendItem} from './legendItems'

// In points.
const FOLDED_WIDTH = 45
const WIDTH = 140
const HEADER_HEIGHT = 70
const ITEM_HEIGHT = 15
const BLOCK_WIDTH = 6
const PADDING = 10
/** The width without the border and padding. */
const CONTENT_WIDTH = WIDTH - 2 * PADDING - 2 * StyleSheet.hairlineWidth
/** Centres the colours. */
const FOLDED_MARGIN = (FOLDED_WIDTH - 2 * PADDING - BLOCK_WIDTH) / 2
const LINE_WIDTH = 13

interface UnfoldingLegendProps {
  items: readonly LegendItem[]
  /** Whether the labels are at the lower edges of their colours, with a line to each. */
  areLabelsAtBounds: boolean
  action: string
  onAction: () => void
  /** Shown between the title and the colours. */
  children: ReactNode
}

/** A column of colours. A press unfolds their meaning and settings. */
export function UnfoldingLegend({
  action,
  areLabelsAtBounds,
  children,
  items,
  onAction,
}: UnfoldingLegendProps) {
  const theme = useTheme()
  const [isUnfolded, setIsUnfolded] = useState(false)
  const unfolding = useSharedValue(0)
  const toggle = () => {
    playHaptic('light')
    setIsUnfolded(!isUnfolded)
    unfolding.set(withSpring(isUnfolded ? 0 : 1))
  }
  const width = useAnimatedStyle(() => ({width: between(unfolding, FOLDED_WIDTH, WIDTH)}))
  const header = useAnimatedStyle(() => ({height: between(unfolding, 0, HEADER_HEIGHT)}))
  const title = useAnimatedStyle(() => ({
    opacity: inSecondHalf(unfolding),
    transform: [{scale: 0.75 + 0.25 * inSecondHalf(unfolding)}],
  }))
  return (
    <Animated.View style={width}>
      <RoundedContainerWithShadowView>
        <Pressable accessible={false} tabIndex={-1} onPress={toggle} style={styles.box}>
          <Animated.View {...(!isUnfolded && outOfReach)} style={[styles.header, header]}>
            <View style={styles.headerContent}>
              <View style={styles.titleRow}>
                <Animated.View style={title}>
                  <Text style={styles.title}>Speed</Text>
                </Animated.View>
                <BorderlessButton onPress={onAction} style={styles.action}>
                  <Text style={[styles.actionText, {color: theme['text/interactive']}]}>
                    {action}
                  </Text>
                </BorderlessButton>
              </View>
              {children}
            </View>
          </Animated.View>
          <Colors {...{items, areLabelsAtBounds, isUnfolded, unfolding}} />
          <BorderlessButton
            aria-label="Speed legend"
            aria-expanded={isUnfolded}
            hitSlop={10}
            onPress={toggle}
            style={styles.chevron}
          >
            <ToggleableViewMoreChevronSvg animatedState={unfolding} />
          </BorderlessButton>
        </Pressable>
      </RoundedContainerWithShadowView>
    </Animated.View>
  )
}

interface ColorsProps extends Pick<UnfoldingLegendProps, 'items' | 'areLabelsAtBounds'> {
  isUnfolded: boolean
  unfolding: SharedValue<number>
}

function Colors({areLabelsAtBounds, isUnfolded, items, unfolding}: ColorsProps) {
  const isDarkTheme = useTheme()['appearance/default'] === 'dark'
  const row = useAnimatedStyle(() => ({marginLeft: between(unfolding, FOLDED_MARGIN, 0)}))
  const lines = useAnimatedStyle(() => ({width: between(unfolding, 0, LINE_WIDTH)}))
  const labels = useAnimatedStyle(() => ({
    width: between(unfolding, 0, CONTENT_WIDTH - BLOCK_WIDTH),
    opacity: inSecondHalf(unfolding),
  }))
  return (
    <Animated.View style={[styles.colors, row]}>
      <View>
        {items.map(({color}, index) => (
          <View
            key={index}
            style={[
              styles.block,
              {backgroundColor: color},
              isDarkTheme && isHardToSeeOnDark(color) && styles.edge,
            ]}
          />
        ))}
      </View>
      {areLabelsAtBounds && (
        <Animated.View style={[styles.lines, lines]}>
          {items.map(({color}, index) => (
            <View key={index} style={[styles.line, {backgroundColor: color}]} />
          ))}
        </Animated.View>
      )}
      <Animated.View
        {...(!isUnfolded && outOfReach)}
        style={[styles.labels, areLabelsAtBounds && styles.atBounds, labels]}
      >
        {items.map(({label}, index) => (
          <Text key={index} numberOfLines={1} allowFontScaling={false} style={styles.label}>
            {label}
          </Text>
        ))}
      </Animated.View>
    </Animated.View>
  )
}

const between = (unfolding: SharedValue<number>, folded: number, unfolded: number) => {
  'worklet'
  return interpolate(unfolding.get(), [0, 1], [folded, unfolded], Extrapolation.CLAMP)
}

/** There is no room for text before. */
const inSecondHalf = (unfolding: SharedValue<number>) => {
  'worklet'
  return interpolate(unfolding.get(), [0.5, 1], [0, 1], Extrapolation.CLAMP)
}

const styles = StyleSheet.create({
  box: {padding: PADDING},
  header: {...clipped, marginBottom: 2},
  // The layout does not change while the header appears.
  headerContent: {width: CONTENT_WIDTH},
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: 8,
  },
  title: {fontFamily: fonts.helveticaNowBold, lineHeight: 20},
  // A touch area larger than the text, but within the box, which cuts it off.
  action: {paddingLeft: 30, paddingBottom: 8, marginBottom: -8},
  actionText: {fontSize: 12, lineHeight: 20},
  colors: {flexDirection: 'row', marginBottom: 6},
  block: {width: BLOCK_WIDTH, height: ITEM_HEIGHT},
  edge: {borderWidth: 1, borderColor: '#ffffff'},
  lines: {position: 'absolute', left: 0},
  line: {height: 1, marginTop: ITEM_HEIGHT - 1},
  labels: {...clipped, paddingLeft: 8},
  atBounds: {paddingLeft: 10, transform: [{translateY: 7}]},
  label: {fontSize: 11, lineHeight: ITEM_HEIGHT},
  chevron: {alignSelf: 'center'},
})
