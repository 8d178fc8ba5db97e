import type {ReactNode} from 'react'
import {View} from 'react-native'
import type {SharedValue} from 'react-native-reanimated'

import {useSharedState} from '@/components/Motion/useSharedState'
import {outOfReach} from '@/platform/accessibility/outOfReach'

interface BelowSheetProps {
  /** Whether a sheet is drawn up over all of it. */
  isCovered: Pick<SharedValue<boolean>, 'get'>
  children: ReactNode
}

/** Fills the part of a screen that its sheets lie over. Once it is covered, neither the keyboard nor a screen reader
 * gets there. */
export const BelowSheet = ({children, isCovered}: BelowSheetProps) => (
  <View style={{flex: 1}} {...(useSharedState(isCovered) && outOfReach)}>
    {children}
  </View>
)
