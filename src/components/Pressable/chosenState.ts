import {type AccessibilityState, Platform} from 'react-native'

interface ChosenState {
  accessibilityState?: AccessibilityState
  'aria-pressed'?: boolean
}

const isWeb = Platform.OS === 'web'

/** Lets a screen reader tell whether a button stands for what is chosen. Phones and browsers have
 * different words for it. */
export function chosenState(isChosen: boolean): ChosenState {
  'worklet'
  return isWeb ? {'aria-pressed': isChosen} : {accessibilityState: {checked: isChosen}}
}
