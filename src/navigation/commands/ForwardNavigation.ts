import {shallowMergeGlobalNavigationProps} from '@/state/globalNavigationProps/actions'
import {selectAppInstanceId} from '@/state/globalNavigationProps/selectors'
import {getStore} from '@/state/store'

import type {Layout} from '../host/host.types'
import {screenHost} from '../host/screenHost'
import type {OpenedComponent, OpenedStack, OpenId} from '../rootLayout'
import {buildGlobalNavigationPropsFromLayout, withInitialFocus} from './layoutProps'

/** Screens read their inputs from the store, so they have to be there before the host draws the screens. Not earlier:
 * while the code of a screen is loading, a push message may begin another tree. */
const inputsOf = (layout: Layout) => () => {
  const {dispatch, getState} = getStore()
  const appInstanceId = selectAppInstanceId(getState())
  if (appInstanceId === null) return
  const props = buildGlobalNavigationPropsFromLayout(layout)
  dispatch(shallowMergeGlobalNavigationProps(appInstanceId, props))
}

/** Opens screens and overlays with the props of their layouts. */
export const ForwardNavigation = {
  push: <Id extends string>(componentId: OpenId<Id>, layout: OpenedComponent) =>
    screenHost.push(componentId, layout, inputsOf(layout)),
  showModal: (layout: OpenedComponent | OpenedStack) =>
    screenHost.showModal(layout, inputsOf(layout)),
  showOverlay: (layout: OpenedComponent) => screenHost.showOverlay(layout, inputsOf(layout)),
  /** Replaces all screens of the stack that holds the component. */
  setStackRoot<Id extends string>(
    componentId: OpenId<Id>,
    children: OpenedComponent | readonly OpenedComponent[],
  ) {
    const screens = 'component' in children ? [children] : children
    const focused = {stack: {children: withInitialFocus(screens)}}
    return screenHost.setStackRoot(componentId, children, inputsOf(focused))
  },
}
