import {askToLogOut} from '@/components/Account/askToLogOut'
import {selectIsSignedIn} from '@/state/authorization/selectors'
import {reconstruct} from '@/state/router/actions'
import type {Route} from '@/state/router/parseRoute'
import {getStore} from '@/state/store'

import type {RouteHandler} from './routeHandler'
import {isStarting, vehiclesRoot} from './vehiclesRoot'

interface Options {
  /** What the user is asked before the session ends. */
  question: string
  /** Whether the link has everything that its screen needs. Otherwise it leads nowhere. */
  isComplete?: (route: Route) => boolean
}

/** A route for users who are not signed in. Anybody can send such a link, and a session that ends takes the
 * notifications of this phone with it. So a signed-in user stays where he is until he has agreed. */
export function withoutSession(
  {question, isComplete = () => true}: Options,
  open: RouteHandler['onReconstructing'],
): RouteHandler {
  const leadsOn = (route: Route) => isComplete(route) && !selectIsSignedIn(getStore().getState())
  return {
    keepsTree: route => !isStarting() && !leadsOn(route),
    *onReconstructing(change) {
      const {route} = change
      if (leadsOn(route)) {
        yield* open(change)
        return
      }
      if (isStarting()) yield* vehiclesRoot.onReconstructing({route: {...route, props: {}}})
      if (isComplete(route)) {
        askToLogOut(question, () => getStore().dispatch(reconstruct(route.path)))
      }
    },
  }
}
