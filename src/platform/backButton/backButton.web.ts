import {followPlace, goFurtherBack, onBackPress} from '../places/places'
import type {BackButton} from './backButton.types'

const listeners: (() => boolean)[] = []
let answerTheRest = () => false

onBackPress(() => [...listeners].reverse().some(listener => listener()) || answerTheRest())

export const backButton: BackButton = {
  onPress(listener) {
    listeners.push(listener)
    followPlace()
    return () => {
      listeners.splice(listeners.lastIndexOf(listener), 1)
    }
  },
  // A page cannot close itself, but it can go where the user came from.
  leaveApplication: goFurtherBack,
}

/** For the screens themselves: they answer what no listener does. */
export function answerOtherPresses(answer: () => boolean) {
  answerTheRest = answer
}
