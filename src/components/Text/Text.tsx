import {StyleSheet} from 'react-native'

import {PlatformText, type PlatformTextProps} from '@/platform/text/PlatformText'
import {useTheme} from '@/themes/useTheme'

export type TextProps = PlatformTextProps

/** Text in the application's typeface and the theme's body colour, unless the style says otherwise. */
export function Text({style, ...props}: TextProps) {
  const theme = useTheme()
  return <PlatformText {...props} style={[textStyles.base, {color: theme['text/body']}, style]} />
}

export const textStyles = StyleSheet.create({
  base: {fontFamily: 'HelveticaNowText-Regular', fontSize: 14},
})
