import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import type {MapPlace} from '@/platform/mapApplications/mapApplications.types'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {selectTripByVehicleIdAndTripId} from '@/state/trips/selectors'
import {useSelector} from '@/state/useSelector'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import type {Coordinate} from '@/state/vehicles/vehicle'

import {AddressCard} from './AddressCard'
import {UnknownPlaceCard} from './UnknownPlaceCard'
import {UpdatableAddressCard, type UpdatableAddressCardProps} from './UpdatableAddressCard'

const {navigationOptions} = AddressCard

/** For a place with a known address. */
export const AddressBottomCardSheetOverlay: NavigationComponent = () => (
  <AddressCard {...useGlobalNavigationProps('AddressBottomCardSheetOverlay')} />
)
AddressBottomCardSheetOverlay.navigationOptions = navigationOptions

export const UpdatableAddressBottomCardSheetOverlay: NavigationComponent = () => (
  <UpdatableAddressCard {...useGlobalNavigationProps('UpdatableAddressBottomCardSheetOverlay')} />
)
UpdatableAddressBottomCardSheetOverlay.navigationOptions = navigationOptions

export const VehicleAddressBottomCardSheetOverlay: NavigationComponent = () => {
  const {vehicleId, sourceLatitude, sourceLongitude} = useGlobalNavigationProps(
    'VehicleAddressBottomCardSheetOverlay',
  )
  const vehicle = useSelector((state: RootState) => getVehicleByVehicleId(state, {vehicleId}))
  const source: MapPlace['source'] =
    sourceLatitude === undefined || sourceLongitude === undefined
      ? undefined
      : {latitude: sourceLatitude, longitude: sourceLongitude}
  return (
    <VehicleCard
      title={source ? `Directions to ${vehicle?.displayName}` : undefined}
      coordinate={vehicle?.coordinate}
      heading={vehicle?.heading}
      source={source}
      cacheKey={`vehicles-${vehicleId}`}
      initialAddress={vehicle?.address}
    />
  )
}
VehicleAddressBottomCardSheetOverlay.navigationOptions = navigationOptions

/** The vehicle's position in the trip's last report, which may be older than the vehicle's own. */
export const TripVehicleCoordinateAddressBottomCardSheetOverlay: NavigationComponent = () => {
  const {vehicleId, tripId} = useGlobalNavigationProps(
    'TripVehicleCoordinateAddressBottomCardSheetOverlay',
  )
  const summary = useSelector(
    (state: RootState) => selectTripByVehicleIdAndTripId(state, {vehicleId, tripId})?.summary,
  )
  return (
    <VehicleCard
      coordinate={summary?.vehicleCoordinate}
      heading={summary?.vehicleHeading}
      cacheKey={vehicleId && tripId ? `trips-${vehicleId}-${tripId}` : undefined}
    />
  )
}
TripVehicleCoordinateAddressBottomCardSheetOverlay.navigationOptions = navigationOptions

interface VehicleCardProps
  extends Omit<UpdatableAddressCardProps, 'title' | 'latitude' | 'longitude'> {
  title?: string
  coordinate: Coordinate | undefined
}

const VehicleCard = ({title = 'Vehicle Location', coordinate, ...card}: VehicleCardProps) =>
  coordinate ? (
    <UpdatableAddressCard title={title} {...coordinate} {...card} />
  ) : (
    <UnknownPlaceCard title={title} />
  )
