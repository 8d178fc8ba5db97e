import {ForwardNavigation} from './ForwardNavigation'

const TRANSITION_TIME = 300

let isTransitioning = false

/** Lets one command through while a transition runs: a second tap must not open a second screen. */
const guardIfTransitioning =
  <Args extends unknown[]>(command: (...args: Args) => Promise<unknown>) =>
  (...args: Args) => {
    if (isTransitioning) {
      console.warn(
        'ThrottleNavigation: Transition guard encountered, is this screen slow or are you dismissing/popping too fast or unnecessarily?',
      )
      return
    }
    isTransitioning = true
    setTimeout(() => {
      isTransitioning = false
    }, TRANSITION_TIME)
    void command(...args)
  }

/** The commands for what the user taps. */
export const ThrottleNavigation = {
  showModal: guardIfTransitioning(ForwardNavigation.showModal),
  showOverlay: guardIfTransitioning(ForwardNavigation.showOverlay),
  push: guardIfTransitioning(ForwardNavigation.push),
  setStackRoot: guardIfTransitioning(ForwardNavigation.setStackRoot),
}
