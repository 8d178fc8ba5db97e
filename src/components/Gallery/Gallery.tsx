import type {ComponentType} from 'react'
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native'

import {Provider} from 'react-redux'
import {createStore} from 'redux'

import {Text} from '@/components/Text/Text'
import {rootReducer} from '@/state/rootReducer'
import type {ThemeName} from '@/themes/themes'
import {ThemeNameContext, useTheme} from '@/themes/useTheme'

import {exhibits} from './exhibits'

const THEME_NAMES: ThemeName[] = ['quorvel-light', 'quorvel-dark']

/** Apart from the application's own, whose tasks would talk to the service. */
const store = createStore(rootReducer)

/** Every component of the kit in its states and in both themes, for the eyes of who builds with it. */
export default function Gallery() {
  const isWide = useWindowDimensions().width >= 800
  return (
    <Provider store={store}>
      <ScrollView style={StyleSheet.absoluteFill}>
        {Object.entries(exhibits).map(([title, Exhibit]) => (
          <View key={title} style={isWide && {flexDirection: 'row'}}>
            {THEME_NAMES.map(name => (
              <ThemeNameContext key={name} value={name}>
                <Wall title={title} Exhibit={Exhibit} />
              </ThemeNameContext>
            ))}
          </View>
        ))}
      </ScrollView>
    </Provider>
  )
}

function Wall({title, Exhibit}: {title: string; Exhibit: ComponentType}) {
  const theme = useTheme()
  return (
    <View style={[styles.wall, {backgroundColor: theme['background/screen']}]}>
      <Text role="heading" style={[styles.title, {color: theme['text/inactive']}]}>
        {title}
      </Text>
      <Exhibit />
    </View>
  )
}

const styles = StyleSheet.create({
  wall: {flex: 1, paddingVertical: 24, paddingHorizontal: 20, gap: 16},
  title: {fontFamily: 'HelveticaNowText-Bold', fontSize: 12, textTransform: 'uppercase'},
})
