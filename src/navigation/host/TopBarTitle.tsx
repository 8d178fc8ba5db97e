import {StyleSheet, View} from 'react-native'

import {
  MAX_FONT_SCALE_IN_BARS,
  PlatformText,
  type PlatformTextProps,
} from '@/platform/text/PlatformText'

import type {FontOptions, TitleText, TopBarOptions} from './host.types'
import {maxBarTextScale} from './maxBarTextScale'
import type {Instance} from './model'
import {TopBarComponent} from './TopBarButton'
import {titleWords} from './titleWords'
import {useColor} from './useColor'

interface Props {
  screen: Instance
  options: TopBarOptions
  isCentred: boolean
}

/** A title component or the title's text, with the subtitle below. */
export function TopBarTitle({screen, options: {title = {}, subtitle = {}}, isCentred}: Props) {
  if (title.component) return <TopBarComponent screen={screen} component={title.component} />
  // The bar is as high with two lines as with one.
  const maxScale = Math.min(maxBarTextScale(), subtitle.text ? MAX_FONT_SCALE_IN_BARS : Infinity)
  return (
    <View style={styles.title}>
      <Line {...{isCentred, maxScale, ...title}} fontSize={title.fontSize ?? 18} role="heading" />
      <Line {...{isCentred, maxScale, ...subtitle}} fontSize={subtitle.fontSize ?? 13} />
    </View>
  )
}

interface LineProps extends FontOptions {
  text?: TitleText
  isCentred: boolean
  maxScale: number
  role?: PlatformTextProps['role']
}

function Line({text, color, fontFamily, fontSize, isCentred, maxScale, role}: LineProps) {
  const colorOf = useColor()
  if (!text) return null
  const textAlign = isCentred ? 'center' : 'left'
  const look = {color: colorOf(color), fontFamily, fontSize, textAlign} as const
  if (typeof text === 'string') {
    return (
      <PlatformText role={role} numberOfLines={1} maxFontSizeMultiplier={maxScale} style={look}>
        {text}
      </PlatformText>
    )
  }
  // Larger letters would leave no more than the beginning of the name.
  const size = {numberOfLines: 1, maxFontSizeMultiplier: 1}
  return (
    <View accessible role={role} aria-label={titleWords(text)} style={styles.parts}>
      <PlatformText {...size} style={[look, styles.name]}>
        {text.name}
      </PlatformText>
      <PlatformText {...size} style={[look, styles.ending]}>
        {`\u00a0${text.ending}`}
      </PlatformText>
    </View>
  )
}

const styles = StyleSheet.create({
  title: {flexShrink: 1},
  parts: {flexDirection: 'row'},
  name: {flexShrink: 1},
  ending: {flexShrink: 0, maxWidth: '100%'},
})
