import {askToLogOut} from '@/components/Account/askToLogOut'
import {hostState} from '@/navigation/host/hostState'
import {selectIsSignedIn} from '@/state/authorization/selectors'
import {reconstruct} from '@/state/router/actions'
import type {Route} from '@/state/router/parseRoute'
import {getStore} from '@/state/store'

import type {RouteHandler} from './routeHandler'
import {vehiclesRoot} from './vehiclesRoot'

interface Options {
  /** What the user is asked before the session ends. */
  question: string
  /** Whether the link has what it takes. One that has not leads nowhere. */
  isComplete?: (route: Route) => boolean
}

const isStarting = () => hostState().tree.root === null

/** A route for somebody who is not signed in. Anybody can send such a link, and with the session this phone's alarms
 * would end: whoever is signed in stays where he is until he has agreed. */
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
