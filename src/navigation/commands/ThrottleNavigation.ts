import {delay} from 'es-toolkit'

import {Logger} from '@/platform/logger/Logger'

import {ForwardNavigation} from './ForwardNavigation'

const TRANSITION_TIME = 300

let isTransitioning = false

/** Lets one command through while a transition runs: a second tap must not open a second screen. The
 * first screens may have to wait for their code, which counts as part of the transition. */
const guardIfTransitioning =
  <Args extends unknown[]>(command: (...args: Args) => Promise<unknown>) =>
  (...args: Args) => {
    if (isTransitioning) {
      console.warn(
        'ThrottleNavigation: Transition guard encountered, is this screen slow or are you dismissing/popping too fast or unnecessarily?',
      )
      return
    }
    const completed = command(...args).catch(Logger.error)
    isTransitioning = true
    void Promise.all([completed, delay(TRANSITION_TIME)]).then(() => {
      isTransitioning = false
    })
  }

/** The commands for what the user taps. */
export const ThrottleNavigation = {
  showModal: guardIfTransitioning(ForwardNavigation.showModal),
  showOverlay: guardIfTransitioning(ForwardNavigation.showOverlay),
  push: guardIfTransitioning(ForwardNavigation.push),
  setStackRoot: guardIfTransitioning(ForwardNavigation.setStackRoot),
}
