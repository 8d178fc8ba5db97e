import {type ComponentType, createElement, type FunctionComponent, type ReactElement} from 'react'

import type {HostedComponentProps, ScreenOptions} from '../host/host.types'

/** A component that the screen host can create by name, bare or inside its wrappers. */
export type NavigationComponent = FunctionComponent<Partial<HostedComponentProps>> & {
  navigationOptions?: ScreenOptions
  /** The name of the bare component, which every wrapper around it carries on. */
  componentName?: string
}

export type Wrapper = (component: NavigationComponent) => NavigationComponent

interface SurroundingsProps {
  /** Always the same element, so that a render of what surrounds it does not render it again. */
  children: ReactElement
  component: NavigationComponent
}

/** Makes a wrapper from what it puts around a component. The component is given no props: it reads
 * what it needs from the contexts around it and from the store. */
export function createWrapper(
  containerName: string,
  Surroundings: ComponentType<SurroundingsProps>,
): Wrapper {
  return component => {
    const element = createElement(component)
    const Container = () => <Surroundings component={component}>{element}</Surroundings>
    return applyCompositionDisplayName(containerName, Container, component)
  }
}

/** Gives a container the static members of the component inside it, and a name that shows both. */
export function applyCompositionDisplayName(
  containerName: string,
  container: NavigationComponent,
  component: NavigationComponent,
): NavigationComponent {
  const ownName = component.displayName || component.name || 'Component'
  return Object.defineProperties(container, {
    ...staticMembers(component),
    displayName: {value: `${containerName}(${ownName})`, configurable: true},
    componentName: {value: component.componentName ?? ownName, configurable: true},
  })
}

/** Members that belong to React or to every function. */
const reserved = new Set<PropertyKey>([
  ...Object.getOwnPropertyNames(function () {}),
  'displayName',
  'defaultProps',
  'propTypes',
  'contextType',
  'getDerivedStateFromProps',
  'getDerivedStateFromError',
  '$$typeof',
  'render',
  'type',
  'compare',
])

const staticMembers = (component: NavigationComponent): PropertyDescriptorMap =>
  Object.fromEntries(
    Object.entries(Object.getOwnPropertyDescriptors(component)).filter(
      ([name]) => !reserved.has(name),
    ),
  )
