import {answerOtherPresses} from '@/platform/backButton/backButton'
import {effectiveOptions} from './effectiveOptions'
import {emit} from './hostEvents'
import {hostState} from './hostState'
import {backSteps, focusedScreen, goBack as stepBack, topStack} from './model'
import {showTree} from './screenHost'

/** What a listener hears when a screen has not named its back button. */
export const DEFAULT_BACK_BUTTON_ID = 'backButton'

/** One step back as the user asks for it: a screen may keep the answer to itself. */
export function goBack(): boolean {
  const {tree} = hostState()
  const stack = topStack(tree)
  const screen = focusedScreen(tree)
  if (!stack || !screen || backSteps(tree) === 0) return false
  const button = effectiveOptions(hostState().defaultOptions, stack.options, screen).topBar
    ?.backButton
  if (stack.screens.length > 1 && button?.popStackOnPress === false) {
    const buttonId = button.id ?? DEFAULT_BACK_BUTTON_ID
    emit('buttonPressed', {componentId: screen.id, buttonId})
  } else void showTree(stepBack(tree))
  return true
}

answerOtherPresses(goBack)
