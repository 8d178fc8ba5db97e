import {useEffect} from 'react'
import {View} from 'react-native'
import {interpolate, useDerivedValue, useSharedValue} from 'react-native-reanimated'
import {useSelector, useStore} from 'react-redux'

import {BottomSheetModal} from '@/components/Sheet/BottomSheetModal'
import {useBottomSheetStack} from '@/components/Sheet/bottomSheetStack'
import {withGlobalNavigationPropsForBottomSheet} from '@/components/Sheet/withGlobalNavigationPropsForBottomSheet'
import {fetchDeviceHealth} from '@/state/deviceHealth/actions'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {useFetchWhile} from '@/state/requests/useFetchWhile'
import type {RootState} from '@/state/rootReducer'
import {useSelectOnMap} from '@/state/selectOnMap'
import {fetchVehicle} from '@/state/vehicles/actions'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {CardStrip} from '../cards/CardStrip'
import {VehicleCard} from '../cards/VehicleCard/VehicleCard'
import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {useMapPadding} from '../map/useMapPadding'
import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'
import {useSheetVehicleId} from '../selection'
import {useSingleVehicleBottomSheetContext} from './singleVehicleSheet'
import {useIsSheetInUse} from './useIsSheetInUse'
import {useTrackScreenViewOnBottomSheetFocus} from './useTrackScreenViewOnBottomSheetFocus'

/** The card of a vehicle that is not in the strip. Currently the strip contains all vehicles, so it never
 * opens. */
export const SingleVehicleBottomSheet = withGlobalNavigationPropsForBottomSheet(
  useSingleVehicleBottomSheetContext,
)(() => {
  const context = useSingleVehicleBottomSheetContext()
  const onPresented = useGlobalNavigationProps('SingleVehicleBottomSheet', 'onPresented')
  useTrackScreenViewOnBottomSheetFocus({context, screenName: 'Single Vehicle Card'})
  useSheetPadding()
  return (
    <BottomSheetModal
      sheet={context}
      index={1}
      accessibilityLabel="Vehicle"
      onPresented={onPresented}
      backHandler={useReturnToStrip()}
    >
      <Content />
    </BottomSheetModal>
  )
})

function Content() {
  const vehicleId = useSheetVehicleId()
  const imei = useSelector((state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.imei)
  const isInUse = useIsSheetInUse(useSingleVehicleBottomSheetContext())
  const {boundToVehicle} = useVehiclesMapViewContext()
  useEffect(() => {
    if (isInUse) boundToVehicle()
  }, [boundToVehicle, isInUse])
  const vehicle = vehicleId ? {vehicleId, reverseGeocodeAddress: true} : null
  useFetchWhile(isInUse, fetchVehicle, vehicle && [vehicle])
  useFetchWhile(isInUse, fetchDeviceHealth, imei ? [{imei}] : null)
  return vehicleId && <StripOfOne vehicleId={vehicleId} />
}

/** Looks and moves like the strip of the other cards, with an empty place beyond the card. */
function StripOfOne({vehicleId}: {vehicleId: string}) {
  const {snapInterval} = useVehicleSwitcherCardsContext()
  const animatedPosition = useSharedValue(0)
  const animatedIndex = useDerivedValue(() => Math.round(animatedPosition.get() / snapInterval))
  return (
    <CardStrip
      sheet={useSingleVehicleBottomSheetContext()}
      animatedIndex={animatedIndex}
      animatedPosition={animatedPosition}
    >
      <VehicleCard vehicleId={vehicleId} />
      <View />
    </CardStrip>
  )
}

/** The back button closes the sheet, and the map returns to the vehicle whose card lies below. */
function useReturnToStrip() {
  const {getState} = useStore<RootState>()
  const selectOnMap = useSelectOnMap()
  return () => {
    const {data: vehicleId} = getState().lastSelectedMultiVehicleSwitcherFlatlistVehicleId
    if (vehicleId !== null) selectOnMap({vehicleId})
    return false
  }
}

function useSheetPadding() {
  const {animatedSnapPosition, hasPresented, isFocused, snapPoints} =
    useSingleVehicleBottomSheetContext()
  const {animatedLastTransitionedSnapPosition} = useBottomSheetStack()
  const none = useSharedValue(0)
  const animatedBottomMapPadding = useDerivedValue(() => {
    const start = hasPresented.get() ? 0 : animatedLastTransitionedSnapPosition.get()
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
