import {
  type PropsByComponentId,
  shallowMergeGlobalNavigationProps,
} from '@/state/globalNavigationProps/actions'
import {selectAppInstanceId} from '@/state/globalNavigationProps/selectors'
import {getStore} from '@/state/store'

import {screenHost} from '../host/screenHost'
import type {OpenedComponent, OpenedStack, OpenId} from '../rootLayout'
import {buildGlobalNavigationPropsFromLayout, withInitialFocus} from './layoutProps'

/** Screens read their inputs from the store, so they have to be there before the host creates the screens. */
function store(props: PropsByComponentId) {
  const {dispatch, getState} = getStore()
  const appInstanceId = selectAppInstanceId(getState())
  if (appInstanceId !== null) dispatch(shallowMergeGlobalNavigationProps(appInstanceId, props))
}

/** Opens screens and overlays with the props of their layouts. */
export const ForwardNavigation = {
  push<Id extends string>(componentId: OpenId<Id>, layout: OpenedComponent) {
    store(buildGlobalNavigationPropsFromLayout(layout))
    return screenHost.push(componentId, layout)
  },
  showModal(layout: OpenedComponent | OpenedStack) {
    store(buildGlobalNavigationPropsFromLayout(layout))
    return screenHost.showModal(layout)
  },
  showOverlay(layout: OpenedComponent) {
    store(buildGlobalNavigationPropsFromLayout(layout))
    return screenHost.showOverlay(layout)
  },
  /** Replaces all screens of the stack that holds the component. */
  setStackRoot<Id extends string>(
    componentId: OpenId<Id>,
    children: OpenedComponent | readonly OpenedComponent[],
  ) {
    const screens = 'component' in children ? [children] : children
    store(buildGlobalNavigationPropsFromLayout({stack: {children: withInitialFocus(screens)}}))
    return screenHost.setStackRoot(componentId, children)
  },
}
