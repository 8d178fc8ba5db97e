import {isEqual, pick} from 'es-toolkit'

import {ServerData} from '@/components/ServerData/ServerData'
import {useFetch} from '@/components/ServerData/useFetch'
import {VehicleData} from '@/components/ServerData/VehicleData'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useTopBarTitle} from '@/components/TopBarButton/useTopBarTitle'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {fetchDeviceHealth} from '@/state/deviceHealth/actions'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {fetchVehicle} from '@/state/vehicles/actions'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {DeviceReport} from './DeviceReport'
import {NoImeiView} from './NoImeiView'

/** The health of a vehicle's device, or where to get one. */
export const DeviceScreen: NavigationComponent = () => {
  const {vehicleId} = useGlobalNavigationProps('DeviceScreen')
  const vehicle = useSelector((state: RootState) => selectOwner(state, vehicleId), isEqual)
  const imei = vehicle?.imei
  const health = useSelector(({deviceHealth}: RootState) => deviceHealth.data?.[imei ?? ''])
  const vehicleFetch = useFetch(fetchVehicle, [{vehicleId}])
  const healthFetch = useFetch(fetchDeviceHealth, imei ? [{imei}] : null)
  useTopBarTitle('Device Health', vehicle?.displayName)
  return (
    <VehicleData fetch={vehicleFetch} data={vehicle}>
      {({imei, utcOffset}) =>
        imei ? (
          <ServerData name="the device" fetch={healthFetch} data={health}>
            {health => (
              <DeviceReport
                vehicleId={vehicleId}
                health={health}
                imei={imei}
                utcOffset={utcOffset}
              />
            )}
          </ServerData>
        ) : (
          <NoImeiView vehicleId={vehicleId} />
        )
      }
    </VehicleData>
  )
}
DeviceScreen.navigationOptions = {
  topBar: {leftButtons: [cancelButton('deviceCloseButton', 'Close')]},
}

function selectOwner(state: RootState, vehicleId: string) {
  const vehicle = getVehicleByVehicleId(state, {vehicleId})
  return vehicle && pick(vehicle, ['displayName', 'imei', 'utcOffset'])
}
