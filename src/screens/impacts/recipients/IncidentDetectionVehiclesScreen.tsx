/*
 * Lets the user tick the vehicles whose impacts a recipient is told about. The ticks combine the
 * loaded notification rules with the choices made in the form, and only the differences from the
 * rules are kept. A change is stored here and passed to the form through onChange at once. Nothing
 * is sent from this screen; that happens when the form is saved.
 */
import {mapValues, omitBy} from 'es-toolkit'
import {FlatList} from 'react-native'

import {usePageStyle} from '@/components/Layout/Page'
import {useAllRules} from '@/components/NotificationRules/useAllRules'
import {ServerData} from '@/components/ServerData/ServerData'
import {TableViewCellWithCheckMark} from '@/components/TableView/TableViewCellWithCheckMark'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {VehicleIdentity} from '@/components/VehicleIdentity/VehicleIdentity'
import {useKeptState} from '@/navigation/host/useKept'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {useSelector} from '@/state/useSelector'
import {getSortedVehiclesList} from '@/state/vehicles/selectors'

import {toVehicleChoices, type VehicleChoices} from './recipient'

/** Selects the vehicles about whose impacts a recipient is informed. */
export const IncidentDetectionVehiclesScreen: NavigationComponent = () => {
  // contactId is undefined for a new recipient. No rules mention him yet, so his ticks come from
  // the choices alone.
  const {contactId, onChange, ...inputs} = useGlobalNavigationProps(
    'IncidentDetectionVehiclesScreen',
  )
  const [choices, setChoices] = useKeptState('choices', () => inputs.choices)
  const vehicles = useSelector(getSortedVehiclesList)
  const {rules, fetch} = useAllRules()
  // Vehicles without notification rules cannot inform anybody, and are left out.
  const isInformed = toVehicleChoices(rules, contactId, choices)
  const choose = (chosen: VehicleChoices) => {
    // A choice that was taken back is no change.
    const before = toVehicleChoices(rules, contactId)
    // If the rules already inform him about a vehicle, a first tap keeps {id: false}. A second tap
    // gives true, which equals the rules, so the entry is dropped. A choice for a vehicle whose
    // rules are not loaded has nothing to equal and is kept.
    const changed = omitBy({...choices, ...chosen}, (isTold, id) => isTold === before[id])
    setChoices(changed)
    onChange(changed)
  }

  const listStyle = usePageStyle()
  // True for an empty object as well, but the button is absent then.
  const areAllTold = Object.values(isInformed).every(Boolean)
  useTopBarButton({
    id: 'ContactSelectAllVehiclesButton',
    text: areAllTold ? 'Deselect All' : 'Select All',
    state: Object.keys(isInformed).length > 0 ? 'enabled' : 'absent',
    onPress: () => choose(mapValues(isInformed, () => !areAllTold)),
  })
  return (
    <ServerData name="the vehicles" fetch={fetch} data={rules}>
      {() => (
        <FlatList
          data={vehicles}
          keyExtractor={({id}) => id}
          windowSize={5}
          contentContainerStyle={listStyle}
          renderItem={({item: vehicle}) => {
            // Undefined for a vehicle without rules: its row is shown without a check mark and
            // cannot be pressed.
            const isTold = isInformed[vehicle.id]
            return (
              <TableViewCellWithCheckMark
                selected={isTold === true}
                onPress={isTold === undefined ? undefined : () => choose({[vehicle.id]: !isTold})}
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
IncidentDetectionVehiclesScreen.navigationOptions = {topBar: {title: {text: 'Vehicles'}}}
