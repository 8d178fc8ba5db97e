import {compact, isEqual} from 'es-toolkit'
import {useEffect, useRef} from 'react'
import {useSelector, useStore} from 'react-redux'
import {createSelector} from 'reselect'

import {useSharedState} from '@/components/Motion/useSharedState'
import {selectIsSessionSettled} from '@/state/authorization/selectors'
import {bulkFetchDeviceHealth} from '@/state/deviceHealth/actions'
import {useFetchWhile} from '@/state/requests/useFetchWhile'
import type {RootState} from '@/state/rootReducer'
import {bulkFetchVehicles, fetchVehicleAddress} from '@/state/vehicles/actions'
import {
  getSortedVehicleIdsList,
  getSortedVehiclesList,
  getVehicleByVehicleId,
} from '@/state/vehicles/selectors'

import {useMapVehicleId} from '../selection'
import {useIsSheetInUse} from '../sheets/useIsSheetInUse'
import {useVehicleSwitcherCardsBottomSheetContext} from './cardsSheet'
import {useVehicleSwitcherCardsContext} from './VehicleSwitcherCardsContext'
import {vehiclesAround} from './vehiclesAround'

/** Fetches what the cards show while the user has them before him. */
export function useCardFetches() {
  const sheet = useVehicleSwitcherCardsBottomSheetContext()
  const isInFront = useSharedState(sheet.isFocused)
  const isInUse = useIsSheetInUse(sheet)
  useNeighbourRefetch(isInFront)
  useDeviceHealthFetch(isInUse)
  useAddressFetch(isInUse)
}

/** Other sheets may have been open above the cards for long. */
function useNeighbourRefetch(isInFront: boolean) {
  const {dispatch, getState} = useStore<RootState>()
  const vehicleId = useMapVehicleId()
  const hasBeenInFront = useRef(false)
  useEffect(() => {
    const state = getState()
    const hasReturned = isInFront && hasBeenInFront.current
    hasBeenInFront.current ||= isInFront
    if (!hasReturned || !vehicleId || !selectIsSessionSettled(state)) return
    dispatch(bulkFetchVehicles(vehiclesAround(getSortedVehicleIdsList(state), vehicleId)))
    // The screen fetches what is around a vehicle that becomes the selected one.
  }, [isInFront])
}

const selectImeis = createSelector([getSortedVehiclesList], vehicles =>
  compact(vehicles.map(({imei}) => imei)),
)

function useDeviceHealthFetch(isInUse: boolean) {
  const imeis = useSelector(selectImeis, isEqual)
  const isMissing = useSelector(({deviceHealth: {data}}: RootState) =>
    imeis.some(imei => !data || !(imei in data)),
  )
  useFetchWhile(isInUse, bulkFetchDeviceHealth, imeis.length > 0 ? [imeis] : null, {isMissing})
}

/** A vehicle that has parked without an address gets one when its card is looked at. */
function useAddressFetch(isInUse: boolean) {
  const {dispatch, getState} = useStore<RootState>()
  const {animatedFetchVehicleIsLoading} = useVehicleSwitcherCardsContext()
  const vehicleId = useMapVehicleId()
  useEffect(() => {
    const vehicle = getVehicleByVehicleId(getState(), {vehicleId})
    if (!isInUse || !vehicle || vehicle.isRunning || vehicle.address) return
    animatedFetchVehicleIsLoading.set(true)
    dispatch(fetchVehicleAddress({vehicleId: vehicle.id}))
  }, [animatedFetchVehicleIsLoading, dispatch, getState, isInUse, vehicleId])
}
