import {useAnimatedReaction} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import type {Coordinate, EdgePadding} from '@/components/Map/map.types'
import {isAndroid} from '@/platform/device/operatingSystem'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import type {RootState} from '@/state/rootReducer'
import {selectTripByVehicleIdAndTripId} from '@/state/trips/selectors'
import {useEveryChange} from '@/state/useEveryChange'

import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {useMapCamera} from '../map/VehiclesMapViewContext'
import {useMapTripId, useMapVehicleId} from '../selection'
import {glidingCamera} from './nextCamera'
import {selectCorners} from './useViewFinder'

/** Tells the camera what happens on the map. */
export function useMapReports() {
  useMarkerReports()
  usePaddingReports()
  useTargetReports()
}

function useMarkerReports() {
  const {animatedActiveMarkerMovementDescriptor, report} = useMapCamera()
  const {animatedCurrentVehicle} = useVehicleSwitcherCardsContext()
  useAnimatedReaction(
    () => animatedActiveMarkerMovementDescriptor.get(),
    (movement, before) => {
      if (before && movement !== before) report({name: 'markerMoved', movement})
    },
  )
  useAnimatedReaction(
    () => {
      const vehicle = animatedCurrentVehicle.get()
      return {id: vehicle?.id, isLocated: Boolean(vehicle?.latest)}
    },
    ({id, isLocated}, before) => {
      if (!before || !id) return
      if (isLocated && !before.isLocated) report({name: 'vehicleLocated'})
      if (!isLocated && id !== before.id) report({name: 'unlocatedVehicleChosen'})
    },
  )
}

function usePaddingReports() {
  const {animatedCurrentVehicle} = useVehicleSwitcherCardsContext()
  const {
    animatedActiveMarkerCoordinateLatitude: latitude,
    animatedActiveMarkerCoordinateLongitude: longitude,
    animatedCamera,
    animatedMapPadding,
    report,
  } = useMapCamera()
  const tell = useLatestCallback((marker: Coordinate) => report({name: 'paddingChanged', marker}))
  const isNeeded = isAndroid()
  useAnimatedReaction(
    () => animatedMapPadding.get(),
    (padding, before) => {
      if (!isNeeded || before === null || isSamePadding(padding, before)) return
      const marker = {latitude: latitude.get(), longitude: longitude.get()}
      // A camera that glides along is set in every frame.
      if (glidingCamera(animatedCamera.get(), animatedCurrentVehicle.get(), marker)) return
      // Later, because a button may be moving the camera elsewhere right now.
      scheduleOnRN(tell, marker)
    },
  )
}

function useTargetReports() {
  const {findView, follow, report} = useMapCamera()
  const vehicleId = useMapVehicleId()
  const tripId = useMapTripId()
  useEveryChange(selectCorners, places =>
    report({name: 'viewChanged', view: {target: 'vehicles', places}}),
  )
  useEveryChange(
    (state: RootState) => selectTripByVehicleIdAndTripId(state, {vehicleId, tripId}),
    (trip, before) => {
      const isAnotherTrip = before !== undefined && before.id !== trip?.id
      if (!trip || isAnotherTrip) return
      if (trip.inProgress) report({name: 'viewChanged', view: findView('trip')})
      else if (before?.inProgress) follow('trip')
    },
  )
}

function isSamePadding(a: EdgePadding, b: EdgePadding) {
  'worklet'
  return a.top === b.top && a.right === b.right && a.bottom === b.bottom && a.left === b.left
}
