import {StyleSheet, Text, View} from 'react-native'

import {useColorScheme} from './effectiveOptions'
import type {TopBarOptions} from './host.types'
import type {Instance} from './model'
import {inScheme} from './options'
import {TopBarComponent} from './TopBarButton'

interface Props {
  screen: Instance
  options: TopBarOptions
  isCentred: boolean
}

/** A title component or the title's text, with the subtitle below. */
export function TopBarTitle({screen, options: {title = {}, subtitle = {}}, isCentred}: Props) {
  const scheme = useColorScheme()
  if (title.component) return <TopBarComponent screen={screen} component={title.component} />

  const textAlign = isCentred ? 'center' : 'left'
  return (
    <View style={styles.title}>
      {title.text ? (
        <Text
          accessibilityRole="header"
          numberOfLines={1}
          style={{
            color: inScheme(title.color, scheme),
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
            color: inScheme(subtitle.color, scheme),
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
