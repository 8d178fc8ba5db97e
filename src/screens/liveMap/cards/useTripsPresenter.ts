import {useCallback} from 'react'

import {useGlobalNavigationPropsActions} from '@/state/globalNavigationProps/useGlobalNavigationPropsActions'

import {useTripsBottomSheetContext} from '../trips/tripSheets'

/** Opens the trips of a vehicle from their beginning. */
export function useTripsPresenter() {
  const {getBottomSheetRef, name} = useTripsBottomSheetContext()
  const {setProps} = useGlobalNavigationPropsActions()
  return useCallback(
    (vehicleId: string) => {
      setProps(name, {vehicleId})
      getBottomSheetRef().current?.present()
    },
    [getBottomSheetRef, name, setProps],
  )
}
