import {useCallback} from 'react'
import {useStore} from 'react-redux'

import {isInStack, useBottomSheetStack} from '@/components/Sheet/bottomSheetStack'
import {useGlobalNavigationAppInstanceIdContext} from '@/state/globalNavigationProps/appInstanceId'
import {selectProps} from '@/state/globalNavigationProps/selectors'
import {useGlobalNavigationPropsActions} from '@/state/globalNavigationProps/useGlobalNavigationPropsActions'
import type {RootState} from '@/state/rootReducer'
import {useSelectOnMap} from '@/state/selectOnMap'

import {useTripTimelineSheet} from '../trips/tripSheets'

/** Returns the function that selects a vehicle on the live map. The Trip Timeline shows its trips from then on, unless it
 * is closed or closing: the cards may still come to rest when it has just been opened from one of them. */
export function useSelectVehicle() {
  const {getState} = useStore<RootState>()
  const appInstanceId = useGlobalNavigationAppInstanceIdContext()
  const {setProps} = useGlobalNavigationPropsActions()
  const selectOnMap = useSelectOnMap()
  const stack = useBottomSheetStack()
  const {name} = useTripTimelineSheet()
  return useCallback(
    (vehicleId: string | undefined) => {
      selectOnMap({vehicleId})
      // The user keeps the trip that he is looking at.
      const isShown = selectProps(getState(), appInstanceId, name)?.vehicleId === vehicleId
      if (vehicleId && isInStack(stack, name) && !isShown) setProps(name, {vehicleId})
    },
    [appInstanceId, getState, name, selectOnMap, setProps, stack],
  )
}
