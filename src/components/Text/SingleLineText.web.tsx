import {StyleSheet} from 'react-native'

import {outOfReach} from '@/platform/accessibility/outOfReach'
import {PlatformText} from '@/platform/text/PlatformText'

import {Text, type TextProps} from './Text'

/** Shortened in the middle, so that both ends of a name stay readable. Browsers shorten a text only at its end, so
 * a long one is drawn in two parts, of which the first is shortened. What is read out, selected and copied is the
 * whole text, which lies over them unseen. */
export function SingleLineText({children, style, ...props}: TextProps) {
  const [, start, end] = (typeof children === 'string' && LONG_TEXT.exec(children)) || []
  if (!start) {
    return (
      <Text numberOfLines={1} {...props} style={style}>
        {children}
      </Text>
    )
  }
  return (
    <Text {...props} style={[styles.line, style]}>
      <PlatformText {...outOfReach} aria-hidden numberOfLines={1} style={styles.start}>
        {start}
      </PlatformText>
      <PlatformText {...outOfReach} aria-hidden style={styles.end}>
        {end}
      </PlatformText>
      <PlatformText numberOfLines={1} style={styles.whole}>
        {children}
      </PlatformText>
    </Text>
  )
}

/** The text is split inside a word, because a space at the edge of a part would be lost. */
const LONG_TEXT = /^(.{10,}\S)(\S.{8,})$/

const styles = StyleSheet.create({
  line: {display: 'flex', flexDirection: 'row', flexShrink: 1, maxWidth: '100%'},
  start: {flexShrink: 1},
  end: {flexShrink: 0},
  whole: {...StyleSheet.absoluteFill, color: 'transparent'},
})
