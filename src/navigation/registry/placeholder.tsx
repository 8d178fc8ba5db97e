import {ScrollView, StyleSheet, View} from 'react-native'

import {Text} from '@/components/Text/Text'
import type {GlobalNavigationProps} from '@/state/globalNavigationProps/actions'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {fonts} from '@/themes/fontFamilies'

import type {NavigationComponent} from '../wrappers/createWrapper'

/** Stands for a screen that is not built yet: it tells its name and what it was given. */
export function placeholder(name: string): NavigationComponent {
  const Placeholder: NavigationComponent = () => {
    const props = useGlobalNavigationProps()
    return (
      <ScrollView contentContainerStyle={styles.screen}>
        <Text role="heading" style={styles.name}>
          {name}
        </Text>
        <PropList props={props} />
      </ScrollView>
    )
  }
  Placeholder.displayName = name
  Placeholder.navigationOptions = {topBar: {title: {text: name}}}
  return Placeholder
}

/** The same for an overlay, which leaves the screens below within reach. */
export function placeholderOverlay(name: string): NavigationComponent {
  const Placeholder: NavigationComponent = () => (
    <View style={styles.overlay}>
      <Text>{name}</Text>
    </View>
  )
  Placeholder.displayName = name
  Placeholder.navigationOptions = {
    layout: {componentBackgroundColor: 'transparent'},
    overlay: {interceptTouchOutside: false},
  }
  return Placeholder
}

const PropList = ({props}: {props: GlobalNavigationProps}) =>
  Object.entries(props).map(([key, value]) => (
    <Text key={key}>
      {key}: {typeof value === 'function' ? 'function' : JSON.stringify(value)}
    </Text>
  ))

const styles = StyleSheet.create({
  screen: {padding: 20, gap: 8},
  name: {fontFamily: fonts.helveticaNowBold, fontSize: 20},
  overlay: {
    position: 'absolute',
    bottom: 0,
    alignSelf: 'center',
    padding: 4,
    pointerEvents: 'none',
  },
})
