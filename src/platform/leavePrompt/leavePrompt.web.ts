import type {LeavePrompt} from './leavePrompt.types'

/** In milliseconds. The browser asks only after the code that leaves the page has returned. */
const MOMENT = 1000

let unasked = 0

export const leavePrompt: LeavePrompt = {
  askWhile(isAtStake) {
    window.addEventListener('beforeunload', event => {
      if (unasked === 0 && isAtStake()) event.preventDefault()
    })
  },
  withoutAsking(leave) {
    unasked += 1
    setTimeout(() => {
      unasked -= 1
    }, MOMENT)
    leave()
  },
}
