import {Children, type ComponentPropsWithRef} from 'react'
import {Platform, StyleSheet, Text} from 'react-native'

/** How far text follows the system's font size before layouts break. */
export const MAX_FONT_SCALE = 1.25
/** The same for short text in a place that cannot grow, such as a tab. */
export const MAX_FONT_SCALE_IN_BARS = 1.1

export type PlatformTextProps = ComponentPropsWithRef<typeof Text>

/** The platform's text without a look of its own. All text is drawn through it: React no longer reads
 * `defaultProps`, so the limit on font scaling has to be given here. */
export const PlatformText = ({children, ...props}: PlatformTextProps) => (
  <Text maxFontSizeMultiplier={MAX_FONT_SCALE} {...props}>
    {isInCapitals(props) ? toCapitals(children) : children}
  </Text>
)

/** Android would take the capitals of the phone's language: "DELETE TRİP" in Turkish. It leaves those that are there. */
const isInCapitals = ({style}: PlatformTextProps) =>
  Platform.OS === 'android' && StyleSheet.flatten(style)?.textTransform === 'uppercase'

const toCapitals = (children: PlatformTextProps['children']) =>
  Children.map(children, child => (typeof child === 'string' ? child.toUpperCase() : child))
