import {StyleSheet, Text, View} from 'react-native'

import type {TopBarOptions} from './host.types'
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
  const colorOf = useColor()
  if (title.component) return <TopBarComponent screen={screen} component={title.component} />

  const textAlign = isCentred ? 'center' : 'left'
  return (
    <View style={styles.title}>
      {title.text ? (
        <Text
          accessibilityRole="header"
          numberOfLines={1}
          style={{
            color: colorOf(title.color),
            fontFamily: title.fontFamily,
            fontSize: title.fontSize ?? 18,
            textAlign,
          }}
        >
          {title.text}
        </Text>
      ) : null}
      {subtitle.text ? (
        <Text
          numberOfLines={1}
          style={{
            color: colorOf(subtitle.color),
            fontFamily: subtitle.fontFamily,
            fontSize: subtitle.fontSize ?? 13,
            textAlign,
          }}
        >
          {subtitle.text}
        </Text>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({title: {flexShrink: 1}})
