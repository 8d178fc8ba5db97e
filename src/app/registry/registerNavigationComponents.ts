import {screenHost} from '@/navigation/host/screenHost'
import type {NavigationComponent, Wrapper} from '@/navigation/wrappers/createWrapper'
import type {ComponentName} from '@/state/globalNavigationProps/inputs'

/** Only components whose inputs are declared can be registered. Each is given by a function, so that a browser sets up
 * the module of a screen when it is opened: all of them at once would freeze a slow phone for a quarter of a second. */
export type Registry = Readonly<Partial<Record<ComponentName, () => NavigationComponent>>>

/** Registers the components of a registry with the screen host, each inside the given wrappers, the innermost
 * first. A component is wrapped when it is first needed. */
export const registerNavigationComponents =
  (...wrappers: readonly Wrapper[]) =>
  (registry: Readonly<Record<string, () => NavigationComponent>>) => {
    for (const [name, find] of Object.entries(registry)) {
      const makeComponent = () => {
        const component = find()
        // Release builds shorten the names of functions.
        component.displayName ??= name
        return wrappers.reduce((inside, wrap) => wrap(inside), component)
      }
      screenHost.register(name, makeComponent, {
        get navigationOptions() {
          return find().navigationOptions
        },
      })
    }
  }
