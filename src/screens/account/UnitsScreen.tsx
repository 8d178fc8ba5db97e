import {isEmptyObject, pickBy} from 'es-toolkit'
import {useState} from 'react'
import {ScrollView} from 'react-native'

import {TableView} from '@/components/TableView/TableView'
import {TableViewCellWithCheckMark} from '@/components/TableView/TableViewCellWithCheckMark'
import {TableViewHeading} from '@/components/TableView/TableViewHeading'
import {Text} from '@/components/Text/Text'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {useClose} from '@/navigation/commands/useClose'
import {useUnsavedChanges} from '@/navigation/host/unsavedChanges'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useRequest} from '@/state/requests/useRequest'
import type {UserAccount} from '@/state/user/account'
import {changePreferredUnits} from '@/state/user/actions'

import {AccountData} from './AccountData'

type Units = Pick<UserAccount, 'preferredUnits' | 'preferredFuelEconomyUnits'>

interface Choice<Value> {
  value: Value
  label: string
}

const distanceUnits: readonly Choice<Units['preferredUnits']>[] = [
  {value: 'imperial', label: 'Imperial (Miles/Gallons)'},
  {value: 'metric', label: 'Metric (Kilometers/Liters)'},
]

const fuelEconomyUnits: readonly Choice<Units['preferredFuelEconomyUnits']>[] = [
  {value: 'mpg', label: 'MPG'},
  {value: 'l100km', label: 'L/100km'},
  {value: 'kml', label: 'km/L'},
]

/** Lets the user choose his units. */
export const UnitsScreen: NavigationComponent = () => (
  <AccountData>{account => <UnitsForm stored={account} />}</AccountData>
)
UnitsScreen.displayName = 'UnitsScreen'
UnitsScreen.navigationOptions = {topBar: {title: {text: 'Units'}}}

function UnitsForm({stored}: {stored: Units}) {
  // Units that the user has not changed here follow the account, which may be changed on another phone.
  const [chosen, setChosen] = useState<Partial<Units>>({})
  const {preferredUnits, preferredFuelEconomyUnits} = {...stored, ...chosen}
  const changed = pickBy(chosen, (value, key) => value !== stored[key])
  useUnsavedChanges(!isEmptyObject(changed))
  const {send, isSending} = useRequest({
    onSuccess: useClose(),
    onError: () =>
      showAlert(
        'Unable to change units',
        'Unable to change your units at this time, please try again.',
      ),
  })
  useTopBarButton({
    id: 'unitsSaveButton',
    text: 'Save',
    state: isSending ? 'busy' : isEmptyObject(changed) ? 'disabled' : 'enabled',
    onPress: () => send(changePreferredUnits(changed)),
  })
  return (
    <ScrollView>
      <UnitTable
        heading="Distance and Volume"
        choices={distanceUnits}
        chosen={preferredUnits}
        onChoose={value => setChosen({...chosen, preferredUnits: value})}
      />
      <UnitTable
        heading="Fuel Economy"
        choices={fuelEconomyUnits}
        chosen={preferredFuelEconomyUnits}
        onChoose={value => setChosen({...chosen, preferredFuelEconomyUnits: value})}
      />
    </ScrollView>
  )
}

interface UnitTableProps<Value> {
  heading: string
  choices: readonly Choice<Value>[]
  chosen: Value
  onChoose: (value: Value) => void
}

const UnitTable = <Value extends string>({
  choices,
  chosen,
  heading,
  onChoose,
}: UnitTableProps<Value>) => (
  <>
    <TableViewHeading style={{paddingTop: 20}}>{heading}</TableViewHeading>
    <TableView>
      {choices.map(({value, label}) => (
        <TableViewCellWithCheckMark
          key={value}
          selected={value === chosen}
          onPress={() => onChoose(value)}
        >
          <Text>{label}</Text>
        </TableViewCellWithCheckMark>
      ))}
    </TableView>
  </>
)
