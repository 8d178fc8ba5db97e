import {useState} from 'react'
import {PixelRatio, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'

import {MarkerPicture} from '@/components/Map/MarkerPicture'
import {useMarkerDrawing} from '@/components/Map/markerDrawing'
import type {PictureProps} from '@/components/Map/picture.types'
import {Icon} from '@/icons/Icon'
import {useOnServiceReachable} from '@/state/apiHealth/useOnServiceReachable'
import type {RootState} from '@/state/rootReducer'
import {selectAddresses} from '@/state/runtimeConfig/selectors'
import {useSelector} from '@/state/useSelector'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import {useTheme} from '@/themes/useTheme'

export interface VehicleImageProps
  extends Omit<PictureProps, 'onError' | 'onLoad' | 'source' | 'style'> {
  vehicleId: string
  /** Edge length in points. */
  size: number
  /** For a vehicle that is not in the store, or not completely. */
  imageKeyFromProps?: string
  /** The address of another picture to show, such as one that the user has just taken. */
  source?: string
  style?: StyleProp<ViewStyle>
}

/** The vehicle's picture, loaded in the required size. A drawing replaces it while it is not available. */
export function VehicleImage({
  vehicleId,
  size,
  imageKeyFromProps = '',
  source,
  style,
  ...props
}: VehicleImageProps) {
  const {API_URL} = useSelector(selectAddresses)
  const theme = useTheme()
  const imageKey = useSelector(
    (state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.imageKey ?? imageKeyFromProps,
  )
  const [isMissing, setIsMissing] = useState(false)
  const [attempt, setAttempt] = useState(0)
  useMarkerDrawing(isMissing)
  useOnServiceReachable(() => {
    if (isMissing) setAttempt(attempt + 1)
  })
  const pixels = size * PixelRatio.get()
  const avatar = `${API_URL}/vehicles/${vehicleId}/avatar/${imageKey}?width=${pixels}&height=${pixels}&shape=null`
  return (
    <View style={[styles.frame, {width: size, height: size}, style]}>
      {isMissing && <Icon name="car" size={size / 2} color={theme['generic/grey']} />}
      <MarkerPicture
        key={attempt}
        // The vehicle's name stands beside it. Browsers read out an image without a label, and `alt` is not
        // passed on.
        accessibilityLabel=""
        contentFit="contain"
        {...props}
        source={source ?? avatar}
        onLoad={() => setIsMissing(false)}
        onError={() => setIsMissing(true)}
        // Otherwise browsers would show their own symbol for a missing picture.
        style={[StyleSheet.absoluteFill, isMissing && {opacity: 0}]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  frame: {alignItems: 'center', justifyContent: 'center', overflow: 'hidden'},
})
