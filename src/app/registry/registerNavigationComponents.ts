import {screenHost} from '@/navigation/host/screenHost'
import type {NavigationComponent, Wrapper} from '@/navigation/wrappers/createWrapper'
import type {ComponentName} from '@/state/globalNavigationProps/inputs'

/** Only names whose inputs are told can be registered. */
export type Registry = Readonly<Partial<Record<ComponentName, NavigationComponent>>>

/** Makes the components of a registry known to the screen host, each inside the given wrappers, the
 * first of them innermost. Nothing is wrapped before the host needs it. */
export const registerNavigationComponents =
  (...wrappers: readonly Wrapper[]) =>
  (registry: Readonly<Record<string, NavigationComponent>>) => {
    for (const [name, component] of Object.entries(registry)) {
      // Builds for users shorten the names of functions.
      component.componentName ??= name
      const makeComponent = () => wrappers.reduce((inside, wrap) => wrap(inside), component)
      screenHost.register(name, makeComponent, component)
    }
  }
