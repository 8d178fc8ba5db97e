import {StyleSheet} from 'react-native'

import {PlatformText, type PlatformTextProps} from '@/platform/text/PlatformText'
import {useTheme} from '@/themes/useTheme'

import {type ButtonStyle, labelStyleOf} from './buttonStyle'

interface ButtonTextProps extends Omit<PlatformTextProps, 'style'> {
  /** Accepts the style of the whole button: only its text properties are used. */
  style?: ButtonStyle
}

/** The label of a filled button. */
export function ButtonText({style, ...props}: ButtonTextProps) {
  const theme = useTheme()
  return (
    <PlatformText
      {...props}
      style={[styles.label, {color: theme['button/primary-text']}, style && labelStyleOf(style)]}
    />
  )
}

const styles = StyleSheet.create({
  label: {
    maxWidth: '100%',
    fontFamily: 'HelveticaNowText-Bold',
    fontSize: 16,
    textAlign: 'center',
  },
})
