import {StyleSheet, View} from 'react-native'

import {RoundedContainerWithShadowView} from '@/components/Layout/RoundedContainerWithShadowView'
import type {Coordinate} from '@/components/Map/map.types'
import {RectButton} from '@/components/Pressable/RectButton'
import type {IconName} from '@/icons/drawings'
import {Icon} from '@/icons/Icon'
import {
  checkOperatingSystemAndAppLocationServicesState,
  getDeviceCoordinates,
} from '@/platform/location/locationServices'
import type {RootState} from '@/state/rootReducer'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'
import {useSelector} from '@/state/useSelector'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import {useTheme} from '@/themes/useTheme'

interface MapButtonsProps {
  vehicleId: string
  /** Resolves with null if the position is unknown or not allowed. */
  onFindPhone: (finding: Promise<Coordinate | null>) => void
  onFindVehicle: (place: Coordinate) => void
}

/** Buttons that move the map to the user's phone and to the vehicle. */
export function MapButtons({vehicleId, onFindPhone, onFindVehicle}: MapButtonsProps) {
  const {bottom} = useSafeAreaInsets()
  const vehicle = useSelector(
    (state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.coordinate,
  )
  const findPhone = async () =>
    (await checkOperatingSystemAndAppLocationServicesState())
      ? getDeviceCoordinates().catch(() => null)
      : null
  return (
    <View style={[styles.corner, {bottom: bottom + 10}]}>
      <RoundedContainerWithShadowView>
        <MapButton
          label="Show my location"
          icon="phoneLocation"
          onPress={() => onFindPhone(findPhone())}
        />
        {vehicle && (
          <MapButton
            label="Show the vehicle"
            icon="car"
            onPress={() => onFindVehicle(vehicle)}
            isLower
          />
        )}
      </RoundedContainerWithShadowView>
    </View>
  )
}

interface MapButtonProps {
  /** For screen readers. */
  label: string
  icon: IconName
  onPress: () => void
  isLower?: boolean
}

function MapButton({label, icon, onPress, isLower = false}: MapButtonProps) {
  const theme = useTheme()
  return (
    <RectButton
      aria-label={label}
      onPress={onPress}
      style={[styles.button, isLower && styles.lower, {borderColor: theme['border/primary']}]}
    >
      <Icon name={icon} size={18} color={theme['icon/map-alerts']} />
    </RectButton>
  )
}

const styles = StyleSheet.create({
  corner: {position: 'absolute', right: 10},
  button: {width: 45, height: 45, alignItems: 'center', justifyContent: 'center'},
  lower: {borderTopWidth: StyleSheet.hairlineWidth},
})
