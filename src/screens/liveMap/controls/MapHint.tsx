import {type Ref, useEffect, useImperativeHandle, useRef, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import Animated, {useAnimatedStyle, withTiming} from 'react-native-reanimated'

import {defaultEase} from '@/components/Motion/easings'
import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {Text} from '@/components/Text/Text'
import {Triangle} from '@/components/Triangle/Triangle'
import {outOfReach} from '@/platform/accessibility/outOfReach'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

// In milliseconds.
const FADE_IN = 1000
const FADE_OUT = 300
const TIME_TO_READ = 3000

export interface MapHintHandle {
  show: () => void
  hide: () => void
}

interface MapHintProps {
  ref: Ref<MapHintHandle>
  /** The side on which the explained control is. */
  pointsTo: 'left' | 'right'
  children: string
  /** By then the hint has closed itself. */
  onPress?: () => void
}

/** Explains a control of the map for a few seconds. */
export function MapHint({children, onPress, pointsTo, ref}: MapHintProps) {
  const theme = useTheme()
  const color = theme['surface/tooltip']
  const {hide, isShown, show} = useTimeToRead()
  useImperativeHandle(ref, () => ({show, hide}))
  const fade = useAnimatedStyle(
    () => ({
      opacity: withTiming(isShown ? 1 : 0, {
        duration: isShown ? FADE_IN : FADE_OUT,
        easing: defaultEase,
      }),
    }),
    [isShown],
  )
  const press = () => {
    hide()
    onPress?.()
  }
  return (
    <Animated.View
      {...(!isShown && outOfReach)}
      style={[isShown ? styles.letThrough : styles.pressedThrough, fade]}
    >
      <BorderlessButton
        onPress={press}
        style={[styles.row, pointsTo === 'right' && styles.mirrored]}
      >
        <Triangle width={8} height={8} color={color} style={styles[pointsTo]} />
        <View style={[styles.bubble, {backgroundColor: color}]}>
          <Text allowFontScaling={false} style={[styles.text, {color: theme['generic/white']}]}>
            {children}
          </Text>
        </View>
      </BorderlessButton>
    </Animated.View>
  )
}

function useTimeToRead() {
  const [isShown, setIsShown] = useState(false)
  const end = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(end.current), [])
  const hide = () => {
    clearTimeout(end.current)
    setIsShown(false)
  }
  const show = () => {
    clearTimeout(end.current)
    setIsShown(true)
    end.current = setTimeout(hide, FADE_IN + TIME_TO_READ)
  }
  return {isShown, show, hide}
}

const styles = StyleSheet.create({
  letThrough: {pointerEvents: 'box-none'},
  // Android also sends touches to views with opacity 0.
  pressedThrough: {pointerEvents: 'none'},
  row: {flexDirection: 'row', alignItems: 'center'},
  mirrored: {flexDirection: 'row-reverse'},
  // A rotated triangle takes the space of the unrotated one.
  left: {marginRight: -4, transform: [{rotate: '-90deg'}]},
  right: {marginLeft: -4, transform: [{rotate: '90deg'}]},
  bubble: {padding: 8, borderRadius: 4},
  text: {
    maxWidth: 120,
    fontFamily: fonts.helveticaNowBold,
    fontSize: 12,
    lineHeight: 14,
    textAlign: 'center',
  },
})
