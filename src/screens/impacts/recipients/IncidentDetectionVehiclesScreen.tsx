import {useState} from 'react'
import {FlatList} from 'react-native'
import {useSelector} from 'react-redux'

import {ServerData} from '@/components/ServerData/ServerData'
import {TableViewCellWithCheckMark} from '@/components/TableView/TableViewCellWithCheckMark'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {VehicleIdentity} from '@/components/VehicleIdentity/VehicleIdentity'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {getSortedVehiclesList} from '@/state/vehicles/selectors'

import {useAllRules} from './useAllRules'

/** Chooses the vehicles whose impacts a recipient is told of. */
export const IncidentDetectionVehiclesScreen: NavigationComponent = () => {
  const {vehicleIds, onChange} = useGlobalNavigationProps('IncidentDetectionVehiclesScreen')
  const [chosen, setChosen] = useState(vehicleIds)
  const vehicles = useSelector(getSortedVehiclesList)
  const {rules, fetch} = useAllRules()
  const choose = (next: readonly string[]) => {
    const sorted = [...next].sort()
    setChosen(sorted)
    onChange(sorted)
  }

  // What has no rules cannot tell anybody of anything.
  const choosable = vehicles.filter(({id}) => rules?.[id]).map(({id}) => id)
  const areAllChosen = choosable.every(id => chosen.includes(id))
  useTopBarButton({
    id: 'ContactSelectAllVehiclesButton',
    text: areAllChosen ? 'Deselect All' : 'Select All',
    state: choosable.length > 0 ? 'enabled' : 'absent',
    onPress: () => choose(areAllChosen ? [] : choosable),
  })
  return (
    <ServerData name="the vehicles" fetch={fetch} data={rules}>
      {() => (
        <FlatList
          data={vehicles}
          keyExtractor={({id}) => id}
          windowSize={5}
          renderItem={({item: vehicle}) => {
            const isChosen = chosen.includes(vehicle.id)
            const toggle = () =>
              choose(isChosen ? chosen.filter(id => id !== vehicle.id) : [...chosen, vehicle.id])
            return (
              <TableViewCellWithCheckMark
                selected={isChosen}
                onPress={choosable.includes(vehicle.id) ? toggle : undefined}
                style={{paddingVertical: 10}}
              >
                <VehicleIdentity vehicle={vehicle} />
              </TableViewCellWithCheckMark>
            )
          }}
        />
      )}
    </ServerData>
  )
}
IncidentDetectionVehiclesScreen.displayName = 'IncidentDetectionVehiclesScreen'
IncidentDetectionVehiclesScreen.navigationOptions = {topBar: {title: {text: 'Vehicles'}}}
