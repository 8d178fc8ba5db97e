import type {CSSProperties} from 'react'
import {StyleSheet, type SwitchProps, View} from 'react-native'
import Animated, {css} from 'react-native-reanimated'

import {useTheme} from '@/themes/useTheme'

/** React Native for Web's own switch looks outdated. */
export function Switch({
  accessibilityLabel,
  'aria-label': label = accessibilityLabel,
  disabled = false,
  onValueChange,
  style,
  thumbColor,
  trackColor,
  value = false,
}: SwitchProps) {
  const theme = useTheme()
  const track = value
    ? (trackColor?.true ?? theme['selectable/toggle/active'])
    : (trackColor?.false ?? theme['selectable/toggle/inactive'])
  // In the dark theme, the track of a switch that is off has the colour of the row.
  const edge = value ? 'transparent' : `${theme['text/body']}26`
  return (
    <View style={[styles.control, disabled && styles.disabled, style]}>
      <Animated.View
        style={[
          moving.track,
          {
            backgroundColor: track,
            boxShadow: `inset 0 0 0 1px ${edge}`,
          },
        ]}
      >
        <Animated.View
          style={[
            moving.thumb,
            {
              backgroundColor: thumbColor ?? theme['selectable/toggle/handle'],
              transform: [{translateX: value ? 20 : 0}],
            },
          ]}
        />
      </Animated.View>
      <input
        type="checkbox"
        role="switch"
        aria-label={label}
        checked={value}
        disabled={disabled}
        onChange={event => onValueChange?.(event.target.checked)}
        style={touchArea}
      />
    </View>
  )
}

const touchArea: CSSProperties = {
  position: 'absolute',
  inset: 0,
  margin: 0,
  borderRadius: 14,
  appearance: 'none',
  cursor: 'inherit',
}

const styles = StyleSheet.create({
  control: {width: 48, height: 28, cursor: 'pointer'},
  disabled: {opacity: 0.5, cursor: 'auto'},
})

const moving = css.create({
  track: {
    flex: 1,
    borderRadius: 14,
    padding: 2,
    transitionProperty: 'backgroundColor',
    transitionDuration: 150,
  },
  thumb: {
    width: 24,
    height: 24,
    borderRadius: 12,
    boxShadow: '0 1px 3px rgba(0, 0, 0, 0.3)',
    transitionProperty: 'transform',
    transitionDuration: 150,
  },
})
