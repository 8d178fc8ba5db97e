/*
 * Shows a street-level picture for the coordinate in the navigation props, behind a loading view
 * until it counts as drawn. A missing coordinate and a failure of the street view both end in an
 * alert whose OK button closes the modal.
 */
import {useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'

import {LoadingView} from '@/components/Loading/LoadingView'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useClose} from '@/navigation/commands/useClose'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {isIOS} from '@/platform/device/operatingSystem'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {StreetView} from '@/platform/streetView/StreetView'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {useTheme} from '@/themes/useTheme'

/**
 * The keys are the reasons that StreetView passes to onFail, so a new reason needs a text here.
 */
const failures = {
  noPanorama: "This address doesn't seem to have a Neighborhood View created yet.",
  other: 'Uh oh something went awry.',
}

/** Shows a place from the street. */
export const NeighborhoodViewScreen: NavigationComponent = () => {
  const theme = useTheme()
  const {latitude, longitude, heading = 0} = useGlobalNavigationProps('NeighborhoodViewScreen')
  const hasPlace = Boolean(latitude && longitude)
  const isDrawn = useIsDrawn()
  const close = useClose('modal')
  const leaveAfter = (title: string, message: string) =>
    showAlert(title, message, [{text: 'OK', onPress: close}])

  const refuse = useLatestCallback(() =>
    leaveAfter('No Coordinate', 'Neighborhood View requires a coordinate to work.'),
  )
  // The alert is shown from an effect rather than while rendering, because it is a side effect. It
  // would be shown again if refuse changed its identity while there is no place.
  useEffect(() => {
    if (!hasPlace) refuse()
  }, [hasPlace, refuse])

  // The street view is mounted from the start with opacity 0 instead of being left out, since it
  // has to draw while it is hidden.
  return (
    <View style={styles.screen}>
      {!isDrawn && <LoadingView color={theme['generic/white']} style={StyleSheet.absoluteFill} />}
      {hasPlace && (
        <StreetView
          coordinate={{latitude, longitude}}
          heading={heading}
          onFail={reason => leaveAfter('Darn', failures[reason])}
          style={[styles.view, {opacity: isDrawn ? 1 : 0}]}
        />
      )}
    </View>
  )
}
NeighborhoodViewScreen.navigationOptions = {
  topBar: {leftButtons: [cancelButton('NeighborhooodViewCloseButton', 'Close')]},
  layout: {backgroundColor: '#000000', componentBackgroundColor: '#000000'},
}

/** Android draws the first picture in pieces, so it stays hidden until it is complete. */
function useIsDrawn() {
  // Starts as true on iOS, so neither the loading view nor the hiding occurs there. Elsewhere the
  // picture appears 400 ms after mounting, a fixed wait that does not depend on a signal from the
  // view.
  const [isDrawn, setIsDrawn] = useState(isIOS())
  useEffect(() => {
    const timer = setTimeout(() => setIsDrawn(true), 400)
    // Stops the timer if the screen is closed within the wait.
    return () => clearTimeout(timer)
  }, [])
  return isDrawn
}

const styles = StyleSheet.create({screen: {flex: 1}, view: {flex: 1}})
