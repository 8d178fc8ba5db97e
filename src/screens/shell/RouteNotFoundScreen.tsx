import {Text} from '@/components/Text/Text'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useCloseButton} from '@/components/TopBarButton/closeButton'

import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'

const CLOSE = 'routeNotFoundCloseButton'

/** Stands in a modal for a place that does not exist. */
export const RouteNotFoundScreen: NavigationComponent = () => {
  useCloseButton(CLOSE)
  return <Text style={{padding: 20, textAlign: 'center'}}>Ehh?</Text>
}

RouteNotFoundScreen.navigationOptions = {
  topBar: {title: {text: 'Ehh?'}, leftButtons: [cancelButton(CLOSE, 'Close')]},
}
