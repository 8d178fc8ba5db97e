import type {ComponentType} from 'react'
import {StyleSheet} from 'react-native'

import {Page} from '@/components/Layout/Page'
import {PartRuleLink} from '@/components/NotificationRules/PartRuleLink'
import type {PartRuleName} from '@/components/NotificationRules/partRules'
import {useFetch} from '@/components/ServerData/useFetch'
import {VehicleData} from '@/components/ServerData/VehicleData'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useTopBarTitle} from '@/components/TopBarButton/useTopBarTitle'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import type {NameAboutVehicle} from '@/state/globalNavigationProps/inputs'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {fetchVehicle} from '@/state/vehicles/actions'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import type {Vehicle} from '@/state/vehicles/vehicle'

interface VehiclePart {
  /** Shown after the vehicle's name in the title. */
  part: string
  closeId: string
  Reading: ComponentType<{vehicle: Vehicle}>
  rule: PartRuleName
}

/** Creates the screen that shows the state of a part of a vehicle, with a link to its notification settings. */
export function createStatusScreen(
  name: NameAboutVehicle,
  {closeId, part, Reading, rule}: VehiclePart,
): NavigationComponent {
  const StatusScreen: NavigationComponent = () => {
    const {vehicleId} = useGlobalNavigationProps(name)
    const vehicle = useSelector((state: RootState) => getVehicleByVehicleId(state, {vehicleId}))
    const fetch = useFetch(fetchVehicle, [{vehicleId}])
    useTopBarTitle(part, vehicle?.displayName)
    return (
      <VehicleData fetch={fetch} data={vehicle}>
        {known => (
          <Page contentContainerStyle={styles.page}>
            <Reading vehicle={known} />
            <PartRuleLink vehicleId={vehicleId} rule={rule} />
          </Page>
        )}
      </VehicleData>
    )
  }
  StatusScreen.navigationOptions = {topBar: {leftButtons: [cancelButton(closeId, 'Close')]}}
  return StatusScreen
}

const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    justifyContent: 'center',
    alignItems: 'center',
    paddingTop: 30,
    paddingBottom: 15,
    gap: 15,
  },
})
