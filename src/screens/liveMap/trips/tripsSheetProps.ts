import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'

// Opening a trips sheet replaces its inputs by the vehicle alone, so the others may be missing.

export const useLinkedTime = () => useGlobalNavigationProps('TripsBottomSheet', 'time')

export const useIsUnselectedTripMode = () =>
  useGlobalNavigationProps('TripsBottomSheet', 'isUnselectedTripMode') === true
