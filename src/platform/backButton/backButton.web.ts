import {goBackInBrowser, setBackPressHandler} from '../browserHistory/browserHistory'
import type {BackButton} from './backButton.types'

const listeners: (() => boolean)[] = []
let answerTheRest = () => false

setBackPressHandler(() => [...listeners].reverse().some(listener => listener()) || answerTheRest())

export const backButton: BackButton = {
  onPress(listener) {
    listeners.push(listener)
    return () => {
      listeners.splice(listeners.lastIndexOf(listener), 1)
    }
  },
  // A page cannot close itself, but it can go where the user came from.
  leaveApplication: goBackInBrowser,
}

/** Sets the handler for presses that no listener handles. */
export function answerOtherPresses(answer: () => boolean) {
  answerTheRest = answer
}
