import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'

import {WeatherAlertView} from './alert/WeatherAlertView'

/** A weather alert that affects none of the user's vehicles. */
export const WeatherAlertDetailsScreen: NavigationComponent = () => (
  <WeatherAlertView
    isExpandedAtFirst
    alert={useGlobalNavigationProps('WeatherAlertDetailsScreen', 'weatherAlert')}
  />
)
WeatherAlertDetailsScreen.navigationOptions = {topBar: {title: {text: 'NWS Alert'}}}
