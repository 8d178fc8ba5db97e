import type {SagaIterator} from 'redux-saga'

import type {Route} from '@/state/router/parseRoute'

interface Change<Parameter extends string = never> {
  route: Route<Parameter>
  previousRoute?: Route
}

type Hooks<Hook> = {
  /** Builds the navigation tree of the route. */
  onReconstructing: Hook
  /** Whether the route opens something over the screens that are there, instead of replacing them. */
  keepsTree?: (route: Route) => boolean
  /** Whether the route shows something of the account although it names no vehicle. */
  needsSession?: true
} & {
  [Name in `on${'Pushed' | 'Popped' | 'Replaced'}${'To' | 'From'}`]?: Hook
}

/** What a route does with the parameters of its path. A task ends when its last screen is shown. */
export type RouteHandler<Parameter extends string = never> = Hooks<
  (change: Change<Parameter>) => SagaIterator<void>
>

/** A handler for a route whose pattern the compiler does not know. Method syntax allows it. */
export type AnyRouteHandler = Hooks<{hook(change: Change): SagaIterator<void>}['hook']>
