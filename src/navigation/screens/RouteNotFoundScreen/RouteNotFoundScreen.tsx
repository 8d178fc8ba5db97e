import {Text} from '@/components/Text/Text'
import {useCloseButton} from '@/components/TopBarButton/closeButton'
import {leavingButton} from '@/components/TopBarButton/leavingButton'

import type {NavigationComponent} from '../../wrappers/createWrapper'

const CLOSE = 'routeNotFoundCloseButton'

/** Stands in a modal for a place that does not exist. */
export const RouteNotFoundScreen: NavigationComponent = () => {
  useCloseButton(CLOSE)
  return <Text>Ehh?</Text>
}

RouteNotFoundScreen.navigationOptions = {
  topBar: {title: {text: 'Ehh?'}, leftButtons: [leavingButton(CLOSE, 'Close')]},
}
