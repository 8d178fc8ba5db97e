import {BackHandler} from 'react-native'

import type {BackButton} from './backButton.types'

export const backButton: BackButton = {
  onPress(listener) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', listener)
    return () => subscription.remove()
  },
  leaveApplication: () => BackHandler.exitApp(),
}

/** Sets the handler for presses that no listener handles. The latest listener is asked first, so this one has
 * to be added before all others. */
export const answerOtherPresses = (answer: () => boolean) => {
  backButton.onPress(answer)
}
