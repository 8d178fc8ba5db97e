import {Text, type TextProps} from '@/components/Text/Text'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

/** The error message below a field, if there is one. */
export function FormErrorText({children, style, ...props}: TextProps) {
  const theme = useTheme()
  if (!children) return null
  return (
    <Text
      role="alert"
      aria-live="polite"
      {...props}
      style={[{fontFamily: fonts.helveticaNowBold, color: theme['generic/red']}, style]}
    >
      {children}
    </Text>
  )
}
