import {screenHost} from '@/navigation/host/screenHost'
import type {NavigationComponent, Wrapper} from '@/navigation/wrappers/createWrapper'
import type {ComponentName} from '@/state/globalNavigationProps/inputs'

/** Only components whose inputs are declared can be registered. */
export type Registry = Readonly<Partial<Record<ComponentName, NavigationComponent>>>

/** Registers the components of a registry with the screen host, each inside the given wrappers, the innermost
 * first. A component is wrapped when it is first needed. */
export const registerNavigationComponents =
  (...wrappers: readonly Wrapper[]) =>
  (registry: Readonly<Record<string, NavigationComponent>>) => {
    for (const [name, component] of Object.entries(registry)) {
      // Release builds shorten the names of functions.
      component.displayName ??= name
      const makeComponent = () => wrappers.reduce((inside, wrap) => wrap(inside), component)
      screenHost.register(name, makeComponent, component)
    }
  }
