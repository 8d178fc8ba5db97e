import {ScrollView, StyleSheet} from 'react-native'
import {useSelector} from 'react-redux'

import {ServerData} from '@/components/ServerData/ServerData'
import {useFetch} from '@/components/ServerData/useFetch'
import {Text} from '@/components/Text/Text'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {fetchVehicle} from '@/state/vehicles/actions'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import {fonts} from '@/themes/fontFamilies'

import {DimmingLoadingView} from '../photo/DimmingLoadingView'
import {useVehiclePicture} from './useVehiclePicture'
import {VehiclePicture} from './VehiclePicture'

/** The page of one vehicle. */
export const VehicleScreen: NavigationComponent = () => {
  const vehicleId = useGlobalNavigationProps('VehicleScreen', 'vehicleId')
  const {photo, menu, isPicking, isUploading} = useVehiclePicture(vehicleId)
  const fetch = useFetch('vehicles', fetchVehicle, isUploading ? null : [{vehicleId}])
  const name = useSelector(
    (state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.displayName,
  )
  return (
    <>
      <ServerData name="the vehicle" fetch={fetch} data={name}>
        {displayName => (
          <ScrollView contentContainerStyle={styles.header}>
            <VehiclePicture vehicleId={vehicleId} photo={photo} menu={menu} />
            <Text role="heading" style={styles.name}>
              {displayName}
            </Text>
          </ScrollView>
        )}
      </ServerData>
      {isPicking && <DimmingLoadingView />}
    </>
  )
}
VehicleScreen.displayName = 'VehicleScreen'
VehicleScreen.navigationOptions = {topBar: {title: {text: 'Vehicle Details'}}}

const styles = StyleSheet.create({
  header: {alignItems: 'center', padding: 20, gap: 10},
  name: {fontFamily: fonts.helveticaNowBold, fontSize: 22},
})
