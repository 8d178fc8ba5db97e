import {useCallback} from 'react'

import {useGlobalNavigationPropsActions} from '@/state/globalNavigationProps/useGlobalNavigationPropsActions'

import {useTripTimelineSheet} from '../trips/tripSheets'

/** Returns the function that opens the trips of a vehicle. */
export function useTripsPresenter() {
  const {name, present} = useTripTimelineSheet()
  const {setProps} = useGlobalNavigationPropsActions()
  return useCallback(
    (vehicleId: string) => {
      setProps(name, {vehicleId})
      present()
    },
    [name, present, setProps],
  )
}
