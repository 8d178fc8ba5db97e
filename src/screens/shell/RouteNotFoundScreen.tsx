import {Text} from '@/components/Text/Text'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useCloseButton} from '@/components/TopBarButton/closeButton'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'

const CLOSE = 'routeNotFoundCloseButton'

/** Shown when a link leads to no screen. */
export const RouteNotFoundScreen: NavigationComponent = () => {
  useCloseButton(CLOSE)
  return <Text style={{padding: 20, textAlign: 'center'}}>Ehh?</Text>
}

RouteNotFoundScreen.navigationOptions = {
  topBar: {title: {text: 'Ehh?'}, leftButtons: [cancelButton(CLOSE, 'Close')]},
}
