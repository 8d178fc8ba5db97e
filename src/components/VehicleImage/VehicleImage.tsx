import {Image, type ImageProps} from 'expo-image'
import {useState} from 'react'
import {PixelRatio, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {useSelector} from 'react-redux'

import {Icon} from '@/icons/Icon'
import {useSignOfLife} from '@/state/apiHealth/useSignOfLife'
import type {RootState} from '@/state/rootReducer'
import {selectAddresses} from '@/state/runtimeConfig/selectors'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import {useTheme} from '@/themes/useTheme'

export interface VehicleImageProps extends Omit<ImageProps, 'onError' | 'style'> {
  vehicleId: string
  /** Edge length in points. */
  size: number
  /** For a vehicle that the store does not know, or not whole. */
  imageKeyFromProps?: string
  style?: StyleProp<ViewStyle>
}

/** The vehicle's picture, fetched in the size that the screen needs. A `source` is shown in its place:
 * the picture that the user has just taken, say. While the picture cannot be had, a drawing stands there. */
export function VehicleImage({
  vehicleId,
  size,
  imageKeyFromProps = '',
  source,
  style,
  onLoad,
  ...props
}: VehicleImageProps) {
  const {API_URL} = useSelector(selectAddresses)
  const theme = useTheme()
  const imageKey = useSelector(
    (state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.imageKey ?? imageKeyFromProps,
  )
  const [isMissing, setIsMissing] = useState(false)
  const [attempt, setAttempt] = useState(0)
  useSignOfLife(() => {
    if (isMissing) setAttempt(attempt + 1)
  })
  const pixels = size * PixelRatio.get()
  const avatar = `${API_URL}/vehicles/${vehicleId}/avatar/${imageKey}?width=${pixels}&height=${pixels}&shape=null`
  return (
    <View style={[styles.frame, {width: size, height: size}, style]}>
      {isMissing && <Icon name="car" size={size / 2} color={theme['generic/grey']} />}
      <Image
        key={attempt}
        // The vehicle's name stands beside it.
        alt=""
        contentFit="contain"
        {...props}
        source={source ?? avatar}
        onLoad={event => {
          setIsMissing(false)
          onLoad?.(event)
        }}
        onError={() => setIsMissing(true)}
        // Browsers have a sign of their own for a missing picture.
        style={[StyleSheet.absoluteFill, isMissing && {opacity: 0}]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  frame: {alignItems: 'center', justifyContent: 'center', overflow: 'hidden'},
})
