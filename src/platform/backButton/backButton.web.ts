import type {BackButton} from './backButton.types'

const listeners: (() => boolean)[] = []
let answerTheRest = () => false

// The page's own history entry stays untouched, with the address it was opened at. Above it lies one
// entry for every press that the application can answer, so that the browser's button works as that of
// a phone does and leaves the page once nothing is left to close.
let steps = 0
let position = positionOf(history.state)
let isTravelling = false

function positionOf(state: unknown): number {
  return typeof state === 'object' && state !== null && 'backPresses' in state
    ? Number(state.backPresses)
    : 0
}

function travel(entries: number) {
  isTravelling = true
  history.go(entries)
}

/** Lets history have as many entries as there are presses to answer. */
function reconcile() {
  if (isTravelling) return
  const wanted = steps + (listeners.length > 0 ? 1 : 0)
  while (position < wanted) history.pushState({backPresses: ++position}, '')
  if (position > wanted) travel(wanted - position)
}

const isAnswered = () => [...listeners].reverse().some(listener => listener()) || answerTheRest()

window.addEventListener('popstate', () => {
  const before = position
  position = positionOf(history.state)
  const isPressed = !isTravelling && position < before
  isTravelling = false
  if (isPressed && !isAnswered()) backButton.leaveApplication()
  else reconcile()
})

export const backButton: BackButton = {
  onPress(listener) {
    listeners.push(listener)
    reconcile()
    return () => {
      listeners.splice(listeners.lastIndexOf(listener), 1)
      reconcile()
    }
  },
  // A page cannot close itself, but it can go where the user came from.
  leaveApplication: () => history.go(-position - 1),
}

/** For the screens themselves: they answer what no listener does. */
export function answerOtherPresses(answer: () => boolean) {
  answerTheRest = answer
}

/** How many presses the screens can answer at the moment. */
export function expectBackPresses(expected: number) {
  steps = expected
  reconcile()
}
