import {Image, type ImageProps} from 'expo-image'
import {PixelRatio} from 'react-native'
import {useSelector} from 'react-redux'

import type {RootState} from '@/state/rootReducer'
import {selectAddresses} from '@/state/runtimeConfig/selectors'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

export interface VehicleImageProps extends ImageProps {
  vehicleId: string
  /** Edge length in points. */
  size: number
  /** For a vehicle that the store does not know, or not whole. */
  imageKeyFromProps?: string
}

/** The vehicle's picture, fetched in the size that the screen needs. A `source` is shown in its place:
 * the picture that the user has just taken, say. */
export function VehicleImage({
  vehicleId,
  size,
  imageKeyFromProps = '',
  source,
  style,
  ...props
}: VehicleImageProps) {
  const {API_URL} = useSelector(selectAddresses)
  const imageKey = useSelector(
    (state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.imageKey ?? imageKeyFromProps,
  )
  const pixels = size * PixelRatio.get()
  const avatar = `${API_URL}/vehicles/${vehicleId}/avatar/${imageKey}?width=${pixels}&height=${pixels}&shape=null`
  return (
    <Image
      contentFit="contain"
      {...props}
      source={source ?? avatar}
      style={[{width: size, height: size}, style]}
    />
  )
}
