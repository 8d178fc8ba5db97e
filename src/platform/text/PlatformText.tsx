import type {ComponentPropsWithRef} from 'react'
import {Text} from 'react-native'

/** How far text follows the system's font size before layouts break. */
export const MAX_FONT_SCALE = 1.25

export type PlatformTextProps = ComponentPropsWithRef<typeof Text>

/** The platform's text without a look of its own. All text is drawn through it: React no longer reads
 * `defaultProps`, so the limit on font scaling has to be given here. */
export const PlatformText = (props: PlatformTextProps) => (
  <Text maxFontSizeMultiplier={MAX_FONT_SCALE} {...props} />
)
