import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'

// Whoever presents a sheet of trips replaces its record by the vehicle alone.

export const useLinkedTime = () => useGlobalNavigationProps('TripsBottomSheet', 'time')

export const useIsUnselectedTripMode = () =>
  useGlobalNavigationProps('TripsBottomSheet', 'isUnselectedTripMode') === true
