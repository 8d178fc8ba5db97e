import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'

import {AlertView} from './alert/AlertView'

/** A weather alert that affects none of the user's vehicles. */
export const WeatherAlertDetailsScreen: NavigationComponent = () => (
  <AlertView
    isExpandedAtFirst
    alert={useGlobalNavigationProps('WeatherAlertDetailsScreen', 'weatherAlert')}
  />
)
WeatherAlertDetailsScreen.displayName = 'WeatherAlertDetailsScreen'
WeatherAlertDetailsScreen.navigationOptions = {topBar: {title: {text: 'NWS Alert'}}}
