import {Text} from '@/components/Text/Text'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'

/** Shown when a link leads to no screen. */
export const RouteNotFoundScreen: NavigationComponent = () => {
  return <Text style={{padding: 20, textAlign: 'center'}}>Ehh?</Text>
}

RouteNotFoundScreen.navigationOptions = {
  topBar: {title: {text: 'Ehh?'}, leftButtons: [cancelButton('routeNotFoundCloseButton', 'Close')]},
}
