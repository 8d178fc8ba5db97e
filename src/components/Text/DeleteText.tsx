import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {Text, type TextProps} from './Text'

/** The label of a button that cannot be undone. */
export function DeleteText({style, ...props}: Omit<TextProps, 'onPress'>) {
  const theme = useTheme()
  return (
    <Text
      {...props}
      style={[
        {
          color: theme['generic/red'],
          fontFamily: fonts.helveticaNowBold,
          textAlign: 'center',
          textTransform: 'uppercase',
        },
        style,
      ]}
    />
  )
}
