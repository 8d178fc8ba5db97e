import {useContext, useLayoutEffect} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'

import {Text} from '@/components/Text/Text'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useCloseButton} from '@/components/TopBarButton/closeButton'
import {HostedInstanceContext} from '@/navigation/host/hostedInstance'
import {hostState} from '@/navigation/host/hostState'
import {screenHost} from '@/navigation/host/screenHost'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {makeFriendlyScreenNameFromComponentName} from '@/state/firebaseAnalytics/screenName'
import type {GlobalNavigationProps} from '@/state/globalNavigationProps/actions'
import {useOwnRecord} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

const CLOSE = 'placeholderCloseButton'

/** Stands for a screen that is not built yet: it tells its name and what it was given. */
export function placeholder(name: string): NavigationComponent {
  const Placeholder: NavigationComponent = () => {
    useWayOutOfModal()
    return (
      <ScrollView contentContainerStyle={styles.screen}>
        <Text role="heading" style={styles.name}>
          {name}
        </Text>
        <Text>This screen is still to come.</Text>
        <PropList props={useOwnRecord()} />
      </ScrollView>
    )
  }
  Placeholder.displayName = name
  Placeholder.navigationOptions = {
    topBar: {title: {text: makeFriendlyScreenNameFromComponentName(name)}},
  }
  return Placeholder
}

/** The first screen of a modal has no other below it, and so no back button. */
function useWayOutOfModal() {
  const {componentId} = useContext(HostedInstanceContext)
  useCloseButton(CLOSE)
  useLayoutEffect(() => {
    const isFirst = hostState().tree.modals.some(({screens}) => screens[0]?.id === componentId)
    if (!isFirst) return
    screenHost.mergeOptions(componentId, {topBar: {leftButtons: [cancelButton(CLOSE, 'Close')]}})
  }, [componentId])
}

function PropList({props}: {props: GlobalNavigationProps}) {
  const theme = useTheme()
  return Object.entries(props).map(([key, value]) => (
    <View key={key}>
      <Text style={{color: theme['text/body-2']}}>{key}</Text>
      <Text>{isPlain(value) ? String(value) : typeof value}</Text>
    </View>
  ))
}

const isPlain = (value: unknown) => typeof value !== 'object' && typeof value !== 'function'

const styles = StyleSheet.create({
  screen: {padding: 20, gap: 12},
  name: {fontFamily: fonts.helveticaNowBold, fontSize: 20},
})
