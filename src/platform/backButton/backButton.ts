import {BackHandler} from 'react-native'

import type {BackButton} from './backButton.types'

export const backButton: BackButton = {
  onPress(listener) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', listener)
    return () => subscription.remove()
  },
  leaveApplication: () => BackHandler.exitApp(),
}

/** A phone hands over every press by itself. */
export const expectBackPresses = (_steps: number) => {}
