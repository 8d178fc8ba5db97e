import {StyleSheet} from 'react-native'

import {PlatformText} from '@/platform/text/PlatformText'
import {Text, type TextProps} from './Text'

/** Shortened in the middle, so that both ends of the name of a vehicle or place stay readable. Browsers
 * shorten a text only at its end: here that is the end of its first part. */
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
      <PlatformText numberOfLines={1} style={styles.start}>
        {start}
      </PlatformText>
      <PlatformText style={styles.end}>{end}</PlatformText>
    </Text>
  )
}

/** The parts meet inside a word, since a space at the edge of either would be lost. */
const LONG_TEXT = /^(.{10,}\S)(\S.{8,})$/

const styles = StyleSheet.create({
  line: {display: 'flex', flexDirection: 'row', flexShrink: 1, maxWidth: '100%'},
  start: {flexShrink: 1},
  end: {flexShrink: 0},
})
