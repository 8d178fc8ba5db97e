import {isBlocking} from './effectiveOptions'
import {focusedScreen, type Tree} from './model'

/** The keys of the screens and overlays that the user can use. Whatever lies below an overlay that blocks can
 * be neither pressed nor read aloud, and receives no keys. */
export function keysInReach(tree: Tree): readonly number[] {
  const blocking = tree.overlays.findLastIndex(isBlocking)
  const overlays = tree.overlays.slice(Math.max(0, blocking))
  const screen = blocking < 0 ? focusedScreen(tree) : null
  return [...(screen ? [screen] : []), ...overlays].map(({key}) => key)
}
