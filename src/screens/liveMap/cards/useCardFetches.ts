/*
 * Ties the requests behind the cards to the state of their sheet. Being on top decides about the
 * fetch on return to the cards, while being in use decides about device health and the missing
 * address. The address fetch also raises the loading flag that the cards' context shares.
 */
import {compact, isEqual} from 'es-toolkit'
import {useEffect} from 'react'
import {useStore} from 'react-redux'
import {createSelector} from 'reselect'

import {useSharedState} from '@/components/Motion/useSharedState'
import {bulkFetchDeviceHealth} from '@/state/deviceHealth/actions'
import {useFetchWhile} from '@/state/requests/useFetchWhile'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {fetchVehicleAddress} from '@/state/vehicles/actions'
import {getSortedVehiclesList, getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {useMapVehicleId} from '../selection'
import {useIsSheetInUse} from '../sheets/useIsSheetInUse'
import {useFetchOnReturnToCards} from '../vehicleFetches'
import {useVehicleSwitcherCardsBottomSheetContext} from './cardsSheet'
import {useVehicleSwitcherCardsContext} from './VehicleSwitcherCardsContext'

/** Fetches the data of the cards while the user sees them. */
export function useCardFetches() {
  const sheet = useVehicleSwitcherCardsBottomSheetContext()
  const isInFront = useSharedState(sheet.isOnTop)
  const isInUse = useIsSheetInUse(sheet)
  useFetchOnReturnToCards(isInFront)
  useDeviceHealthFetch(isInUse)
  useAddressFetch(isInUse)
}

/**
 * Vehicles without an IMEI are left out, as there is no device to ask about.
 */
const selectImeis = createSelector([getSortedVehiclesList], vehicles =>
  compact(vehicles.map(({imei}) => imei)),
)

function useDeviceHealthFetch(isInUse: boolean) {
  // Compared by content, so a new list with the same IMEIs does not count as a change.
  const imeis = useSelector(selectImeis, isEqual)
  // One unknown IMEI is enough. Without IMEIs this is false, even while no data has arrived.
  const isMissing = useSelector(({deviceHealth: {data}}: RootState) =>
    imeis.some(imei => !data || !(imei in data)),
  )
  useFetchWhile(isInUse, bulkFetchDeviceHealth, imeis.length > 0 ? [imeis] : null, {isMissing})
}

/** A vehicle that has parked without an address gets one when the user looks at its card. */
function useAddressFetch(isInUse: boolean) {
  const {dispatch, getState} = useStore<RootState>()
  const {animatedFetchVehicleIsLoading} = useVehicleSwitcherCardsContext()
  const vehicleId = useMapVehicleId()
  // The store is read here without a subscription, so the effect runs on a new selection or when
  // the sheet comes into use, and not for each report of the vehicle.
  useEffect(() => {
    const vehicle = getVehicleByVehicleId(getState(), {vehicleId})
    if (!isInUse || !vehicle || vehicle.isRunning || vehicle.address) return
    animatedFetchVehicleIsLoading.set(true)
    dispatch(fetchVehicleAddress({vehicleId: vehicle.id}))
  }, [animatedFetchVehicleIsLoading, dispatch, getState, isInUse, vehicleId])
}
