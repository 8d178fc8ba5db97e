import {Text} from '@/components/Text/Text'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useGlobalNavigationPropsComponentId} from '@/state/globalNavigationProps/componentId'

import {useTopBarButtonPress} from '../../host/hostedInstance'
import {screenHost} from '../../host/screenHost'
import type {NavigationComponent} from '../../wrappers/createWrapper'

const CLOSE = 'routeNotFoundCloseButton'

/** Stands in a modal for a place that does not exist. */
export const RouteNotFoundScreen: NavigationComponent = () => {
  const componentId = useGlobalNavigationPropsComponentId()
  useTopBarButtonPress(CLOSE, () => {
    if (componentId !== undefined) void screenHost.dismissModal(componentId)
  })
  return <Text>Ehh?</Text>
}

RouteNotFoundScreen.navigationOptions = {
  topBar: {title: {text: 'Ehh?'}, leftButtons: [cancelButton(CLOSE, 'Close')]},
}
