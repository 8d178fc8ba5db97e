import {useMemo} from 'react'

import {useSharedState} from '@/components/Motion/useSharedState'
import {useSelector} from '@/state/useSelector'
import {getSortedVehicleIdsList} from '@/state/vehicles/selectors'

import {useVehicleSwitcherCardsBottomSheetContext} from '../cards/cardsSheet'
import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {useMapVehicleId, useShowsPresent} from '../selection'
import {PlainVehicleMarkers} from './PlainVehicleMarkers'
import {shownMarkers} from './shownMarkers'
import {useLateUpdateLoading} from './useLateUpdateLoading'
import {useVehiclePress} from './useVehiclePress'
import {VehicleMapMarker} from './VehicleMapMarker'

/** The markers of all vehicles. */
export function VehiclesMapMarkers() {
  useLateUpdateLoading()
  const vehicleIds = useSelector(getSortedVehicleIdsList)
  const currentIndex = useSharedState(useVehicleSwitcherCardsContext().animatedCurrentIndex)
  const areCardsInFront = useSharedState(useVehicleSwitcherCardsBottomSheetContext().isOnTop)
  const selectedVehicleId = useMapVehicleId()
  const showsPresent = useShowsPresent()
  const {full, plain} = useMemo(
    () =>
      shownMarkers({
        vehicleIds,
        currentIndex,
        selectedVehicleId,
        isOnlySelectedShown: !areCardsInFront,
        isPastTripShown: !showsPresent,
      }),
    [areCardsInFront, currentIndex, selectedVehicleId, showsPresent, vehicleIds],
  )

  const press = useVehiclePress()
  return (
    <>
      <PlainVehicleMarkers shown={plain} onPress={press} />
      {full.map(({index, vehicleId}) => (
        <VehicleMapMarker
          key={vehicleId}
          vehicleId={vehicleId}
          index={index}
          isActive={index === currentIndex}
          onPress={press}
        />
      ))}
    </>
  )
}
