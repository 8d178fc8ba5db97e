import {answerOtherPresses} from '@/platform/backButton/backButton'

import {effectiveOptions, isBlocking} from './effectiveOptions'
import {emit} from './hostEvents'
import {hostState} from './hostState'
import {backSteps, focusedScreen, goBack as stepBack, topStack} from './model'
import {showTree} from './screenHost'

/** The id reported for a back button that has none of its own. */
export const DEFAULT_BACK_BUTTON_ID = 'backButton'

const emitBackPress = (componentId: string, buttonId = DEFAULT_BACK_BUTTON_ID) =>
  emit('buttonPressed', {componentId, buttonId})

/** Goes one step back, as the back button does. A screen may handle the press itself, and an overlay that
 * blocks the screens always does. */
export function goBack(): boolean {
  const {tree} = hostState()
  const overlay = tree.overlays.findLast(isBlocking)
  if (overlay) {
    emitBackPress(overlay.id)
    return true
  }
  const stack = topStack(tree)
  const screen = focusedScreen(tree)
  if (!stack || !screen || backSteps(tree) === 0) return false
  const button = effectiveOptions(hostState().defaultOptions, stack.options, screen).topBar
    ?.backButton
  if (stack.screens.length > 1 && button?.popStackOnPress === false) {
    emitBackPress(screen.id, button.id)
  } else void showTree(stepBack(tree))
  return true
}

answerOtherPresses(goBack)
