import {Marker} from '@/components/Map/Marker'
import type {MarkerProps} from '@/components/Map/map.types'
import {VehicleAvatarImage} from '@/components/VehicleImage/VehicleAvatarImage'

interface VehicleMarkerProps extends MarkerProps {
  vehicleId: string
  /** For a vehicle that is not in the store, or not completely. */
  imageKeyFromProps?: string
}

/** A vehicle's avatar on the map. */
export const VehicleMarker = ({imageKeyFromProps, vehicleId, ...props}: VehicleMarkerProps) => (
  <Marker {...props}>
    <VehicleAvatarImage vehicleId={vehicleId} size={60} imageKeyFromProps={imageKeyFromProps} />
  </Marker>
)
