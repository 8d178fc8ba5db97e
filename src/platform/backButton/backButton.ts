import {BackHandler} from 'react-native'

import type {BackButton} from './backButton.types'

export const backButton: BackButton = {
  onPress(listener) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', listener)
    return () => subscription.remove()
  },
  leaveApplication: () => BackHandler.exitApp(),
}

/** For the screens themselves: they answer what no listener does. The latest listener is asked first,
 * so this has to come before all others. */
export const answerOtherPresses = (answer: () => boolean) => {
  backButton.onPress(answer)
}
