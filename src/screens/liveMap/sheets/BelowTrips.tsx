import type {ReactNode} from 'react'
import {useDerivedValue} from 'react-native-reanimated'

import {BelowSheet} from '@/components/Sheet/BelowSheet'
import {isAtTop} from '@/components/Sheet/snapping'
import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'

import {useLeadingSheet} from './leadingSheet'

/** Contains the map and its controls. Trips sheets can cover them, unless they have a column of their own. */
export function BelowTrips({children}: {children: ReactNode}) {
  const isOneColumn = useAvailableLayoutColumns() === 1
  const leadingSheet = useLeadingSheet()
  const isCovered = useDerivedValue(() => {
    const {isOfTrips, position, snapPoints} = leadingSheet.get()
    return isOneColumn && isOfTrips && isAtTop(position, snapPoints)
  })
  return <BelowSheet isCovered={isCovered}>{children}</BelowSheet>
}
