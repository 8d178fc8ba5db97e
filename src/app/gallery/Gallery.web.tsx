import type {ComponentType} from 'react'
import {type DimensionValue, ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native'
import {GestureHandlerRootView} from 'react-native-gesture-handler'
import {Provider} from 'react-redux'
import {createStore} from 'redux'

import {Text} from '@/components/Text/Text'
import {dialogLook} from '@/navigation/host/dialogLook'
import {appearance} from '@/platform/appearance/appearance'
import {DialogHost} from '@/platform/dialogs/DialogHost'
import {rootReducer} from '@/state/rootReducer'
import type {ThemeName} from '@/themes/themes'
import {ThemeNameContext, useTheme} from '@/themes/useTheme'

import {exhibits, fullScreenExhibits} from './exhibits'
import type {GalleryProps} from './Gallery.types'

const THEME_NAMES: ThemeName[] = ['quorvel-light', 'quorvel-dark']

/** Not the application's own store, whose tasks would call the service. */
const store = createStore(rootReducer)

/** Shows every component in its states and in both themes, for developers. An exhibit that needs the whole
 * screen is opened by its name, and follows the system's appearance. */
export function Gallery({name}: GalleryProps) {
  const isWide = useWindowDimensions().width >= 800
  const FullScreenExhibit = fullScreenExhibits[name]
  if (FullScreenExhibit)
    return (
      <Provider store={store}>
        <ThemeNameContext
          value={appearance.current() === 'dark' ? 'quorvel-dark' : 'quorvel-light'}
        >
          <GestureHandlerRootView style={StyleSheet.absoluteFill}>
            <FullScreenExhibit />
          </GestureHandlerRootView>
        </ThemeNameContext>
      </Provider>
    )
  return (
    <Provider store={store}>
      <ScrollView style={StyleSheet.absoluteFill}>
        {Object.entries(exhibits).map(([title, Exhibit]) => (
          <View key={title} style={isWide && {flexDirection: 'row'}}>
            {THEME_NAMES.map(name => (
              <ThemeNameContext key={name} value={name}>
                <Wall title={title} Exhibit={Exhibit} width={isWide ? '50%' : '100%'} />
              </ThemeNameContext>
            ))}
          </View>
        ))}
      </ScrollView>
      <DialogHost look={dialogLook(appearance.current() ?? 'light')} />
    </Provider>
  )
}

interface WallProps {
  title: string
  Exhibit: ComponentType
  width: DimensionValue
}

function Wall({title, Exhibit, width}: WallProps) {
  const theme = useTheme()
  return (
    <View style={[styles.wall, {width, backgroundColor: theme['background/screen']}]}>
      <Text role="heading" style={[styles.title, {color: theme['text/inactive']}]}>
        {title}
      </Text>
      <Exhibit />
    </View>
  )
}

const styles = StyleSheet.create({
  wall: {paddingVertical: 24, paddingHorizontal: 20, gap: 16},
  title: {fontFamily: 'HelveticaNowText-Bold', fontSize: 12, textTransform: 'uppercase'},
})
