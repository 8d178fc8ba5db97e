import {useCallback, useEffect, useMemo} from 'react'
import {useDispatch} from 'react-redux'

import {useIsScreenFocused} from '@/navigation/context/useIsScreenFocused'
import {useApplicationState} from '@/platform/appState/useApplicationState'
import {parseMessage} from '@/state/realtime/parseMessage'
import {useRealtimeUpdates} from '@/state/realtime/useRealtimeUpdates'
import {getStore} from '@/state/store'
import {useSelector} from '@/state/useSelector'
import {applyRealtimeChanges, computeVehicleCommunicationStatuses} from '@/state/vehicles/actions'
import {getIsAnyVehicleRunning, getSortedVehicleIdsList} from '@/state/vehicles/selectors'

import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {useFetchOfMissedStops} from '../vehicleFetches'
import {createChangeGate} from './createChangeGate'
import {toRealtimeChange} from './vehicleMessage'

const MINUTE = 60_000

/** Shared by the whole application, so that the limit on changes of the store holds even when the map is
 * rendered again. */
const gate = createChangeGate(changes => getStore().dispatch(applyRealtimeChanges(changes)))

/** Keeps all vehicles up to date while the map is visible. */
export function VehiclesRealtimeUpdatesSubscriber() {
  const vehicleIds = useSelector(getSortedVehicleIdsList)
  const isScreenFocused = useIsScreenFocused()
  const isVisible = useApplicationState() === 'active' && isScreenFocused
  useAgeingCommunicationStatuses(isVisible)
  useFetchOfMissedStops(isVisible)
  return (
    isVisible &&
    vehicleIds.map(vehicleId => (
      <VehicleRealtimeUpdatesSubscriber key={vehicleId} vehicleId={vehicleId} />
    ))
  )
}

function VehicleRealtimeUpdatesSubscriber({vehicleId}: {vehicleId: string}) {
  const {getCurrentVehicleId} = useVehicleSwitcherCardsContext()
  const subscription = useMemo(
    () => ({exchange: 'vehicles', topic: `vehicles.${vehicleId}.updated`}),
    [vehicleId],
  )
  const handle = useCallback(
    (message: string) => {
      const change = toRealtimeChange(vehicleId, parseMessage(message))
      if (!change) return
      if (vehicleId === getCurrentVehicleId()) gate.passAtOnce(change)
      else gate.hold(change)
    },
    [getCurrentVehicleId, vehicleId],
  )
  useRealtimeUpdates(subscription, handle)
  return null
}

/** When a vehicle stops reporting, no message says so. */
function useAgeingCommunicationStatuses(isVisible: boolean) {
  const dispatch = useDispatch()
  const isAnyRunning = useSelector(getIsAnyVehicleRunning)
  useEffect(() => {
    if (!isVisible || !isAnyRunning) return
    const timer = setInterval(() => dispatch(computeVehicleCommunicationStatuses()), MINUTE)
    return () => clearInterval(timer)
  }, [dispatch, isAnyRunning, isVisible])
}
