import type {SagaIterator} from 'redux-saga'

import type {Route} from '@/state/router/parseRoute'

export interface RouteChange {
  route: Route
  previousRoute?: Route
}

type Hook = (change: RouteChange) => SagaIterator<void>

/** What a route does. A task has finished when its last screen is shown. */
export interface RouteHandler {
  /** Builds the navigation tree of the route. */
  onReconstructing: (payload: {route: Route}) => SagaIterator<void>
  onPushedTo?: Hook
  onPushedFrom?: Hook
  onPoppedTo?: Hook
  onPoppedFrom?: Hook
  onReplacedTo?: Hook
  onReplacedFrom?: Hook
}
