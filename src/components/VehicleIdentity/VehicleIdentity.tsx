import {StyleSheet, View} from 'react-native'

import {Text} from '@/components/Text/Text'
import {VehicleAvatarImage} from '@/components/VehicleImage/VehicleAvatarImage'
import {formatModelBesideName} from '@/state/vehicles/formatModel'
import type {Vehicle} from '@/state/vehicles/vehicle'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

interface VehicleIdentityProps {
  vehicle: Pick<Vehicle, 'id' | 'displayName' | 'year' | 'make' | 'model'>
  /** The diameter of the picture, in points. */
  size?: number
}

/** The picture, name and model of a vehicle. */
export function VehicleIdentity({size = 40, vehicle}: VehicleIdentityProps) {
  const theme = useTheme()
  const {displayName, id} = vehicle
  const model = formatModelBesideName(vehicle)
  return (
    <View style={styles.row}>
      <VehicleAvatarImage vehicleId={id} size={size} />
      <View style={{flex: 1}}>
        <Text numberOfLines={1} style={styles.name}>
          {displayName}
        </Text>
        {model && <Text style={{fontSize: 12, color: theme['text/body-2']}}>{model}</Text>}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10},
  name: {fontFamily: fonts.helveticaNowBold, fontSize: 17},
})
