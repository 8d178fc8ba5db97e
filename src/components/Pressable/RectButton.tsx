import {Platform, StyleSheet, View, type ViewStyle} from 'react-native'

import {Pressable} from '@/platform/presses/Pressable'
import {useTheme} from '@/themes/useTheme'

import type {PressableProps} from './BorderlessButton'
import {TouchMargin} from './TouchMargin'

export interface RectButtonProps extends PressableProps {
  /** The colour of the ripple on Android. Other systems darken the surface. */
  rippleColor?: string
}

/** A pressable with a surface that shows the touch. */
export function RectButton({children, rippleColor, style, ...props}: RectButtonProps) {
  const theme = useTheme()
  return (
    <Pressable
      role="button"
      android_ripple={{color: rippleColor, foreground: true}}
      {...props}
      style={style}
    >
      {state => (
        <>
          {children}
          <TouchMargin hitSlop={props.hitSlop} />
          {Platform.OS !== 'android' && (state.pressed || isHovered(state)) && (
            <View
              style={[
                StyleSheet.absoluteFill,
                styles.shade,
                cornersOf(StyleSheet.flatten(style) ?? undefined),
                {backgroundColor: theme['text/body'], opacity: state.pressed ? 0.16 : 0.06},
              ]}
            />
          )}
        </>
      )}
    </Pressable>
  )
}

const isHovered = (state: object) => 'hovered' in state && state.hovered === true

const cornersOf = (style: ViewStyle = {}): ViewStyle => ({
  borderRadius: style.borderRadius,
  borderTopLeftRadius: style.borderTopLeftRadius,
  borderTopRightRadius: style.borderTopRightRadius,
  borderBottomLeftRadius: style.borderBottomLeftRadius,
  borderBottomRightRadius: style.borderBottomRightRadius,
})

const styles = StyleSheet.create({
  shade: {pointerEvents: 'none'},
})
