import {pickBy} from 'es-toolkit'
import {StyleSheet, View} from 'react-native'

import {Text} from '@/components/Text/Text'
import {VehicleAvatarImage} from '@/components/VehicleImage/VehicleAvatarImage'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {formatModel} from '@/state/vehicles/formatModel'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import type {WeatherAlertVehicle} from '@/state/weatherAlertTimeline/weatherAlertTimeline'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

interface AffectedVehiclesProps {
  vehicles: readonly WeatherAlertVehicle[]
}

/** The user's vehicles that were in the area of an alert. */
export const AffectedVehicles = ({vehicles}: AffectedVehiclesProps) =>
  vehicles.length > 0 && (
    <View style={styles.vehicles}>
      <Text role="heading" style={styles.heading}>
        Affected Vehicles
      </Text>
      {vehicles.map(vehicle => (
        <AffectedVehicle key={vehicle._id} vehicle={vehicle} />
      ))}
    </View>
  )

/** The alert contains the vehicle's data of that time, even if the user no longer has it. */
function AffectedVehicle({vehicle}: {vehicle: WeatherAlertVehicle}) {
  const theme = useTheme()
  const known = useSelector((state: RootState) =>
    getVehicleByVehicleId(state, {vehicleId: vehicle._id}),
  )
  const {make, model, nickName, year} = {...vehicle, ...pickBy({...known}, Boolean)}
  return (
    <View style={[styles.card, {backgroundColor: theme['surface/card']}]}>
      <VehicleAvatarImage vehicleId={vehicle._id} size={40} imageKeyFromProps={vehicle.photoKey} />
      <View style={styles.names}>
        {nickName && <Text style={styles.name}>{nickName}</Text>}
        <Text style={nickName ? undefined : styles.name}>{formatModel({make, model, year})}</Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  vehicles: {gap: 10, marginTop: 10},
  heading: {fontFamily: fonts.helveticaNowBold},
  card: {flexDirection: 'row', alignItems: 'center', gap: 20, padding: 20, borderRadius: 10},
  names: {flex: 1},
  name: {fontSize: 16},
})
