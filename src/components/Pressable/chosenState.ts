import {type AccessibilityState, Platform} from 'react-native'

interface ChosenState {
  accessibilityState?: AccessibilityState
  'aria-pressed'?: boolean
}

const isWeb = Platform.OS === 'web'

/** The accessibility state of a selected button, for which phones and browsers have different properties. */
export function chosenState(isChosen: boolean): ChosenState {
  'worklet'
  return isWeb ? {'aria-pressed': isChosen} : {accessibilityState: {checked: isChosen}}
}
