import {Children, type ComponentPropsWithRef, useEffect} from 'react'
import {AccessibilityInfo, Platform, StyleSheet, Text} from 'react-native'

import {textOf} from './textOf'

/** How far text follows the system's font size before layouts break. */
export const MAX_FONT_SCALE = 1.25
/** The same for short text in a place that cannot grow, such as a tab. */
export const MAX_FONT_SCALE_IN_BARS = 1.1

export type PlatformTextProps = ComponentPropsWithRef<typeof Text>

/** The platform's text without a look of its own. All text is drawn through it: React no longer reads
 * `defaultProps`, so the limit on font scaling has to be given here. What is news by its `role` or `aria-live` is read
 * out on phones too. */
export function PlatformText({children, ...props}: PlatformTextProps) {
  const urgency = Platform.OS === 'web' ? undefined : urgencyOf(props)
  return (
    <>
      <Text
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        {...(urgency && {accessibilityLiveRegion: urgency})}
        {...props}
      >
        {isInCapitals(props) ? toCapitals(children) : children}
      </Text>
      {urgency && Platform.OS === 'ios' && <Announcement text={textOf(children)} />}
    </>
  )
}

function urgencyOf({'aria-live': live, role}: PlatformTextProps) {
  if (live) return live === 'off' ? undefined : live
  if (role === 'alert') return 'assertive'
  return role === 'status' ? 'polite' : undefined
}

/** VoiceOver notices no news by itself. */
function Announcement({text}: {text: string}) {
  useEffect(() => {
    // After the button that has just been pressed.
    if (text) AccessibilityInfo.announceForAccessibilityWithOptions(text, {queue: true})
  }, [text])
  return null
}

/** Android would take the capitals of the phone's language: "DELETE TRİP" in Turkish. It leaves those that are there. */
const isInCapitals = ({style}: PlatformTextProps) =>
  Platform.OS === 'android' && StyleSheet.flatten(style)?.textTransform === 'uppercase'

const toCapitals = (children: PlatformTextProps['children']) =>
  Children.map(children, child => (typeof child === 'string' ? child.toUpperCase() : child))
