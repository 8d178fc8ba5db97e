import {createElement, Suspense, use} from 'react'

import type {NavigationComponent} from '../wrappers/createWrapper'

/** Registers a screen whose code is fetched only when it is first needed: the first screen of a browser
 * must not wait for a hundred others. `name` is also that of the module's export. */
export function lazily<Name extends string>(
  name: Name,
  importModule: () => Promise<Record<Name, NavigationComponent>>,
): NavigationComponent {
  let component: NavigationComponent | undefined
  let loading: Promise<NavigationComponent> | undefined

  const load = () => {
    loading ??= importModule().then(
      module => {
        component = module[name]
        return component
      },
      failure => {
        loading = undefined
        throw failure
      },
    )
    return loading
  }

  const Loaded = () => createElement(component ?? use(load()))
  const Lazy = () => (
    <Suspense>
      <Loaded />
    </Suspense>
  )
  return Object.defineProperties(Lazy, {
    displayName: {value: name},
    load: {value: load},
    navigationOptions: {get: () => component?.navigationOptions, enumerable: true},
  })
}
