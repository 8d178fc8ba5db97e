import type {
  InitialIsScreenFocusedData,
  PropsByComponentId,
} from '@/state/globalNavigationProps/actions'

import type {ComponentLayout, ComponentNode, Layout, TopBarOptions} from '../host/host.types'
import {staticOptions} from '../host/registeredComponents'

const refusedLayouts = {
  bottomTabs: 'bottom tabs',
  sideMenu: 'side menu',
  splitView: 'split view',
}

/** The inputs of every component that a layout creates. Components without inputs are listed too, or they would
 * find those that were left under their id. */
export function buildGlobalNavigationPropsFromLayout(layout: Layout): PropsByComponentId {
  for (const [kind, name] of Object.entries(refusedLayouts)) {
    if (kind in layout) {
      throw new Error(`ForwardNavigation currently does not support ${name}.`)
    }
  }
  const components = 'stack' in layout ? layout.stack.children : [layout]
  return Object.assign({}, ...components.map(buildGlobalNavigationPropsFromComponent))
}

export function buildGlobalNavigationPropsFromComponent({
  component,
}: ComponentNode): PropsByComponentId {
  const topBar = component.options?.topBar ?? staticOptions(component.name).topBar
  const created = [component, ...topBarComponents(topBar)]
  return Object.fromEntries(
    created.flatMap(({id, passProps}) =>
      id === undefined ? [] : [[id, passProps && {...passProps}]],
    ),
  )
}

function topBarComponents(topBar: TopBarOptions = {}): readonly ComponentLayout[] {
  const buttons = [...(topBar.leftButtons ?? []), ...(topBar.rightButtons ?? [])]
  return [
    topBar.title?.component,
    topBar.background?.component,
    ...buttons.map(button => ('component' in button ? button.component : undefined)),
  ].filter(component => component !== undefined)
}

/** Of several screens, the user sees only the last one. */
export const withInitialFocus = (children: readonly ComponentNode[]): readonly ComponentNode[] =>
  children.map(({component}, index) => {
    const passProps: {initialIsScreenFocusedData?: object} = component.passProps ?? {}
    const initialIsScreenFocusedData: InitialIsScreenFocusedData = {
      ...passProps.initialIsScreenFocusedData,
      isScreenFocused: index === children.length - 1,
    }
    return {component: {...component, passProps: {...passProps, initialIsScreenFocusedData}}}
  })
