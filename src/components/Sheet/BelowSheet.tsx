import type {ReactNode} from 'react'
import {View} from 'react-native'
import type {SharedValue} from 'react-native-reanimated'

import {useSharedState} from '@/components/Motion/useSharedState'
import {outOfReach} from '@/platform/accessibility/outOfReach'

interface BelowSheetProps {
  /** Whether a sheet covers all of it. */
  isCovered: Pick<SharedValue<boolean>, 'get'>
  children: ReactNode
}

/** The part of a screen below its sheets. While it is covered, the keyboard and screen readers cannot reach it. */
export const BelowSheet = ({children, isCovered}: BelowSheetProps) => (
  <View style={{flex: 1}} {...(useSharedState(isCovered) && outOfReach)}>
    {children}
  </View>
)
