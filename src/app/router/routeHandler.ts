import type {SagaIterator} from 'redux-saga'

import type {Route} from '@/state/router/parseRoute'

interface Change<Parameter extends string = never> {
  route: Route<Parameter>
  previousRoute?: Route
}

type Hooks<Hook> = {
  /** Builds the navigation tree of the route. */
  onReconstructing: Hook
  /** Whether it lays something over the tree that is there instead. */
  keepsTree?: () => boolean
} & {
  [Name in `on${'Pushed' | 'Popped' | 'Replaced'}${'To' | 'From'}`]?: Hook
}

/** What a route does, given the parameters of its path. A task has finished when its last screen is
 * shown. */
export type RouteHandler<Parameter extends string = never> = Hooks<
  (change: Change<Parameter>) => SagaIterator<void>
>

/** A handler as it is called, with a route whose pattern is known only then. Method syntax allows it. */
export type AnyRouteHandler = Hooks<{hook(change: Change): SagaIterator<void>}['hook']>
