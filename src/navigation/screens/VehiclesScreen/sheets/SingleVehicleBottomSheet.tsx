/*
 * Draws a bottom sheet around the card of the selected vehicle and refreshes that vehicle's data
 * while the sheet is in use. The sheet's context ties the parts together: screen tracking, the
 * map's padding and the in-use check all read from it. Content hands the card nothing but the
 * vehicle's id, as what it fetches goes through the store.
 */
import {useEffect} from 'react'
import {interpolate, useDerivedValue, useSharedValue} from 'react-native-reanimated'
import {useDispatch, useSelector} from 'react-redux'

import {BottomSheetModal} from '@/components/Sheet/BottomSheetModal'
import {useBottomSheetStack} from '@/components/Sheet/bottomSheetStack'
import {withGlobalNavigationPropsForBottomSheet} from '@/navigation/wrappers/withGlobalNavigationPropsForBottomSheet'
import {fetchDeviceHealth} from '@/state/deviceHealth/actions'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {fetchVehicle} from '@/state/vehicles/actions'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {VehicleCard} from '../cards/VehicleCard/VehicleCard'
import {useMapPadding} from '../map/useMapPadding'
import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'
import {useSelectedVehicleId} from '../selection'
import {useSingleVehicleBottomSheetContext} from './singleVehicleSheet'
import {useIsSheetInUse} from './useIsSheetInUse'
import {useTrackScreenViewOnBottomSheetFocus} from './useTrackScreenViewOnBottomSheetFocus'

/** The card of a vehicle that has no place in the strip. As long as the strip takes all vehicles, nobody
 * opens it. */
export const SingleVehicleBottomSheet = withGlobalNavigationPropsForBottomSheet(
  useSingleVehicleBottomSheetContext,
)(() => {
  const context = useSingleVehicleBottomSheetContext()
  const onPresented = useGlobalNavigationProps(
    (props: {onPresented?: (() => void) | null}) => props.onPresented,
  )
  useTrackScreenViewOnBottomSheetFocus({context, screenName: 'Single Vehicle Card'})
  useSheetPadding()
  return (
    <BottomSheetModal
      sheet={context}
      index={1}
      accessibilityLabel="Vehicle"
      onPresented={onPresented}
    >
      <Content />
    </BottomSheetModal>
  )
})

function Content() {
  const dispatch = useDispatch()
  const vehicleId = useSelectedVehicleId()
  const imei = useSelector((state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.imei)
  const isInUse = useIsSheetInUse(useSingleVehicleBottomSheetContext())
  const {boundToVehicle} = useVehiclesMapViewContext()
  // This runs again each time the sheet comes back into use, not just when it first opens.
  useEffect(() => {
    if (isInUse) boundToVehicle()
  }, [boundToVehicle, isInUse])
  // Device health needs the imei, which is undefined until the store has the vehicle. As a
  // dependency it runs the effect again when it arrives, and the vehicle is then fetched once more
  // as well.
  useEffect(() => {
    if (!isInUse || !vehicleId) return
    dispatch(fetchVehicle({vehicleId, reverseGeocodeAddress: true}))
    if (imei) dispatch(fetchDeviceHealth({imei}))
  }, [dispatch, imei, isInUse, vehicleId])
  return vehicleId && <VehicleCard vehicleId={vehicleId} />
}

function useSheetPadding() {
  const {animatedSnapPosition, hasPresented, isFocused, snapPoints} =
    useSingleVehicleBottomSheetContext()
  const {animatedLastTransitionedSnapPosition} = useBottomSheetStack()
  const none = useSharedValue(0)
  const animatedBottomMapPadding = useDerivedValue(() => {
    // Until the sheet has presented, the padding starts from the last position that the stack
    // recorded, so that the map does not drop to 0 and rise again. With 200 recorded and a highest
    // point of 300, a sheet at 150 gives 250; once hasPresented is true, 150 gives 150.
    const start = hasPresented.get() ? 0 : animatedLastTransitionedSnapPosition.get()
    // The second snap point is taken as the highest; with fewer than two, 0 stands in for it.
    const [, highest = 0] = snapPoints.get()
    return interpolate(animatedSnapPosition.get(), [0, highest], [start, highest], 'clamp')
  })
  useMapPadding({
    animatedTopMapPadding: none,
    animatedLeftMapPadding: none,
    animatedBottomMapPadding,
    animatedIsFocused: isFocused,
  })
}
