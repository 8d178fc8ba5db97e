import {omitBy, pickBy} from 'es-toolkit'
import {Children, type ComponentType} from 'react'
import {ActivityIndicator, type StyleProp, StyleSheet, View} from 'react-native'

import {RectButton, type RectButtonProps} from '@/components/Pressable/RectButton'
import {useSaving} from '@/navigation/host/unsavedChanges'
import {useTheme} from '@/themes/useTheme'

import {ButtonText} from './ButtonText'
import type {ButtonStyle} from './buttonStyle'
import {rippleOn} from './rippleOn'

interface ButtonProps extends Omit<RectButtonProps, 'style'> {
  /** The component to draw the button with: a `BorderlessButton` has no ripple. */
  as?: ComponentType<RectButtonProps>
  /** Shows a spinner instead of the content and ignores presses. */
  loading?: boolean
  loadingColor?: string
  /** Also styles the label if that is plain text. */
  style?: StyleProp<ButtonStyle>
}

/** The filled button for the main action. A transparent background and a border make it an outlined button. */
export function Button({
  as: As = RectButton,
  children,
  disabled,
  loading = false,
  loadingColor,
  style,
  ...props
}: ButtonProps) {
  useSaving(loading)
  const theme = useTheme()
  const merged: ButtonStyle = StyleSheet.flatten(style) ?? {}
  const border = pickBy(merged, isBorderKey)
  const background = merged.backgroundColor ?? theme['button/primary']
  const isText = Children.toArray(children).some(child => typeof child !== 'object')

  return (
    <As
      disabled={disabled || loading}
      rippleColor={rippleOn(String(background))}
      aria-busy={loading}
      aria-label={typeof children === 'string' ? children : undefined}
      {...props}
      style={[
        styles.button,
        {backgroundColor: theme['button/primary']},
        omitBy(merged, isBorderKey),
        disabled && {backgroundColor: theme['button/disabled']},
      ]}
    >
      {Object.keys(border).length > 0 && (
        <View style={[StyleSheet.absoluteFill, styles.border, border]} />
      )}
      {loading ? (
        <ActivityIndicator
          aria-hidden
          size="small"
          color={loadingColor ?? theme['generic/white']}
        />
      ) : isText ? (
        <ButtonText style={merged}>{children}</ButtonText>
      ) : (
        children
      )}
    </As>
  )
}

const isBorderKey = (_value: unknown, key: string) => key.startsWith('border')

const styles = StyleSheet.create({
  button: {
    minHeight: 48,
    borderRadius: 6,
    paddingHorizontal: 10,
    // Keeps a label with two lines away from the edges.
    paddingVertical: 6,
    alignItems: 'center',
    justifyContent: 'center',
  },
  border: {borderRadius: 6, pointerEvents: 'none'},
})
