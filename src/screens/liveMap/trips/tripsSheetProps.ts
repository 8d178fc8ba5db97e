import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'

import type {VehiclesScreenProps} from '../selection'

/** What a sheet of trips shows. Whoever presents it replaces the record by the vehicle alone. */
export interface TripsBottomSheetProps extends VehiclesScreenProps {
  /** A time within the trip that a link leads to. */
  time?: string
  dayId?: string | null
}

export const useLinkedTime = () => useGlobalNavigationProps(({time}: TripsBottomSheetProps) => time)

export const useSelectedDayId = () =>
  useGlobalNavigationProps(({dayId}: TripsBottomSheetProps) => dayId || undefined)

export const useIsUnselectedTripMode = () =>
  useGlobalNavigationProps(
    ({isUnselectedTripMode}: TripsBottomSheetProps) => isUnselectedTripMode === true,
  )
