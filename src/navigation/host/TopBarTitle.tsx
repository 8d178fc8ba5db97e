import {StyleSheet, View} from 'react-native'

import {PlatformText, type PlatformTextProps} from '@/platform/text/PlatformText'

import type {FontOptions, TopBarOptions} from './host.types'
import type {Instance} from './model'
import {TopBarComponent} from './TopBarButton'
import {useColor} from './useColor'

interface Props {
  screen: Instance
  options: TopBarOptions
  isCentred: boolean
}

/** A title component or the title's text, with the subtitle below. */
export function TopBarTitle({screen, options: {title = {}, subtitle = {}}, isCentred}: Props) {
  if (title.component) return <TopBarComponent screen={screen} component={title.component} />
  return (
    <View style={styles.title}>
      <Line {...{isCentred, ...title}} fontSize={title.fontSize ?? 18} role="heading" />
      <Line {...{isCentred, ...subtitle}} fontSize={subtitle.fontSize ?? 13} />
    </View>
  )
}

interface LineProps extends FontOptions {
  text?: string
  isCentred: boolean
  role?: PlatformTextProps['role']
}

function Line({text, color, fontFamily, fontSize, isCentred, role}: LineProps) {
  const colorOf = useColor()
  if (!text) return null
  const textAlign = isCentred ? 'center' : 'left'
  return (
    <PlatformText
      role={role}
      numberOfLines={1}
      style={{color: colorOf(color), fontFamily, fontSize, textAlign}}
    >
      {text}
    </PlatformText>
  )
}

const styles = StyleSheet.create({title: {flexShrink: 1}})
