import {delay} from 'es-toolkit'

import {Logger} from '@/platform/logger/Logger'
import {markPressesIgnored} from '@/platform/presses/markPressesIgnored'

import {ForwardNavigation} from './ForwardNavigation'

const TRANSITION_TIME = 300

let isTransitioning = false

/** Ignores further commands while a transition runs, so that a second tap opens no second screen. Loading the
 * code of a screen is part of the transition. */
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
    const ended = Promise.all([completed, delay(TRANSITION_TIME)]).then(() => {
      isTransitioning = false
    })
    void markPressesIgnored(ended)
  }

/** Navigation commands for what the user presses. */
export const ThrottleNavigation = {
  showModal: guardIfTransitioning(ForwardNavigation.showModal),
  showOverlay: guardIfTransitioning(ForwardNavigation.showOverlay),
  push: guardIfTransitioning(ForwardNavigation.push),
  setStackRoot: guardIfTransitioning(ForwardNavigation.setStackRoot),
}
