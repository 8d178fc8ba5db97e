import {leaveScreens} from '@/navigation/commands/leaveScreens'
import {reconstruct} from '@/state/router/actions'
import {routeOf} from '@/state/router/parseRoute'
import {getStore} from '@/state/store'

import {routeTable} from './routeTable'

/** Opens what a link leads to while the application runs. If that would discard what the user is entering, he is asked
 * first. */
export function followLink(href: string, onFollow?: () => void) {
  const follow = () => {
    onFollow?.()
    getStore().dispatch(reconstruct(href))
  }
  const route = routeOf(href)
  if (route && routeTable[route.pattern].keepsTree?.(route)) follow()
  else leaveScreens(follow)
}
