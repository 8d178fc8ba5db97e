import {useEffect, useRef, useState} from 'react'
import {useAnimatedReaction, useDerivedValue} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'
import {useStore} from 'react-redux'

import {useSharedState} from '@/components/Motion/useSharedState'
import {useIsScreenFocused} from '@/navigation/context/useIsScreenFocused'
import {useApplicationState} from '@/platform/appState/useApplicationState'
import {now} from '@/platform/clock/clock'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import type {RootState} from '@/state/rootReducer'
import {serverNow} from '@/state/serverClock/serverClock'
import {setSelectedVehicleLocationUpdateLoading} from '@/state/vehicles/actions'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import {REALTIME_OBD_UPDATE_INTERVAL_MS_5_SECOND_CONFIGURATION} from '@/state/vehicles/vehicle'

import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {type ActiveMarkerMovementReason, isGlide} from '../map/activeMarkerMovement'
import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'
import {useShowsPresent} from '../selection'
import {createOverdueWatch} from './createOverdueWatch'
import {LONGEST_REGULAR_GAP} from './nextMove'
import {GLIDE_DURATION} from './useMoveActiveMarker'

/** In milliseconds: how long the marker may stand still before the status marker shows that it is waiting. */
const PATIENCE = 3000

/** Makes the status marker show that the next position of the vehicle is late. */
export function useLateUpdateLoading() {
  const {animatedActiveMarkerMovementDescriptor} = useVehiclesMapViewContext()
  const isExpected = useIsPositionExpected()
  const watch = useOverdueWatch()
  const restsAt = useRef(0)

  const wait = useLatestCallback(() => {
    if (isExpected) watch.startIn(Math.max(0, restsAt.current - now()) + PATIENCE)
  })
  useEffect(() => {
    wait()
    return watch.stop
  }, [isExpected, wait, watch])

  const onMove = useLatestCallback((reason: ActiveMarkerMovementReason | null) => {
    restsAt.current = now() + (isGlide(reason) ? GLIDE_DURATION : 0)
    wait()
  })
  useAnimatedReaction(
    () => animatedActiveMarkerMovementDescriptor.get(),
    (movement, before) => {
      // The reaction may run for the first time after the first movement.
      if (movement !== before) scheduleOnRN(onMove, movement.reason)
    },
  )
}

/** Only relevant for a vehicle that reports every few seconds, and while the user looks at it. */
function useIsPositionExpected() {
  const {animatedCurrentVehicle} = useVehicleSwitcherCardsContext()
  const isReporting = useSharedState(
    useDerivedValue(() => {
      const vehicle = animatedCurrentVehicle.get()
      return (
        vehicle?.isRunning === true &&
        vehicle.realTimeDataIntervalMs === REALTIME_OBD_UPDATE_INTERVAL_MS_5_SECOND_CONFIGURATION
      )
    }),
  )
  const isScreenFocused = useIsScreenFocused()
  const isActive = useApplicationState() === 'active'
  const showsPresent = useShowsPresent()
  return isReporting && isScreenFocused && isActive && showsPresent
}

function useOverdueWatch() {
  const {dispatch, getState} = useStore<RootState>()
  const {getCurrentVehicleId} = useVehicleSwitcherCardsContext()
  const [watch] = useState(() =>
    createOverdueWatch(
      () => {
        const vehicle = getVehicleByVehicleId(getState(), {vehicleId: getCurrentVehicleId()})
        const age = serverNow() - Date.parse(vehicle?.locationLastUpdated ?? '')
        return age > LONGEST_REGULAR_GAP
      },
      isOverdue => {
        if (isOverdue !== getState().vehicles.selectedVehicleLocationUpdateLoading)
          dispatch(setSelectedVehicleLocationUpdateLoading(isOverdue))
      },
    ),
  )
  return watch
}
