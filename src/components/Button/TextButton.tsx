import {type ComponentType, isValidElement} from 'react'
import {ActivityIndicator, type StyleProp, StyleSheet, View} from 'react-native'

import {BorderlessButton, type PressableProps} from '@/components/Pressable/BorderlessButton'
import {LINE_MARGIN} from '@/components/Pressable/lineMargin'
import {RectButton} from '@/components/Pressable/RectButton'
import {Text} from '@/components/Text/Text'
import {isIOS} from '@/platform/device/operatingSystem'
import {useTheme} from '@/themes/useTheme'

import {type ButtonStyle, type LabelStyle, labelStyleOf} from './buttonStyle'

export interface TextButtonProps extends Omit<PressableProps, 'style'> {
  as?: ComponentType<PressableProps>
  /** Shows a spinner instead of the label; presses still count. */
  loading?: boolean
  /** The style of the pressable. Its text properties also apply to the label. */
  style?: StyleProp<ButtonStyle>
}

/** A button without a surface, for less important actions. */
export function TextButton({
  as: As = isIOS() ? BorderlessButton : RectButton,
  children,
  loading = false,
  style,
  ...props
}: TextButtonProps) {
  const theme = useTheme()
  return (
    <As hitSlop={LINE_MARGIN} aria-busy={loading} {...props} style={style}>
      <View style={styles.content}>
        <View style={{opacity: loading ? 0 : 1}}>
          {isValidElement(children) ? (
            children
          ) : (
            <Text style={[styles.label, {color: theme['text/link']}, labelStyle(style)]}>
              {children}
            </Text>
          )}
        </View>
        <View
          aria-hidden
          style={[StyleSheet.absoluteFill, styles.content, {opacity: loading ? 1 : 0}]}
        >
          <ActivityIndicator size="small" color={spinnerColor(style) ?? theme['text/link']} />
        </View>
      </View>
    </As>
  )
}

const isRecord = (
  style: StyleProp<ButtonStyle> | readonly StyleProp<ButtonStyle>[],
): style is ButtonStyle => typeof style === 'object' && style !== null && !Array.isArray(style)

const spinnerColor = (style: StyleProp<ButtonStyle>) => (isRecord(style) ? style.color : undefined)

function labelStyle(
  style: StyleProp<ButtonStyle> | readonly StyleProp<ButtonStyle>[],
): LabelStyle | undefined {
  if (Array.isArray(style)) return labelStyle(style[0])
  return isRecord(style) ? labelStyleOf(style) : undefined
}

const styles = StyleSheet.create({
  content: {alignItems: 'center', justifyContent: 'center', pointerEvents: 'none'},
  label: {fontFamily: 'HelveticaNowText-Bold'},
})
