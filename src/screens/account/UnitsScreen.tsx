import {pick, pickBy} from 'es-toolkit'

import {useFollowedRecord} from '@/components/Form/useRecordForm'
import {useRequestForm} from '@/components/Form/useRequestForm'
import {Page} from '@/components/Layout/Page'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCellWithCheckMark} from '@/components/TableView/TableViewCellWithCheckMark'
import {TableViewHeading} from '@/components/TableView/TableViewHeading'
import {Text} from '@/components/Text/Text'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {useClose} from '@/navigation/commands/useClose'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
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
UnitsScreen.navigationOptions = {topBar: {title: {text: 'Units'}}}

const toUnits = (account: Units): Units =>
  pick(account, ['preferredUnits', 'preferredFuelEconomyUnits'])

function UnitsForm({stored}: {stored: Units}) {
  const form = useRequestForm({
    initialValues: toUnits(stored),
    toRequest: chosen =>
      changePreferredUnits(pickBy(chosen, (value, key) => value !== stored[key])),
    onSuccess: useClose(),
    onError: () =>
      showAlert(
        'Unable to change units',
        'Unable to change your units at this time, please try again.',
      ),
  })
  // The account may be changed on another phone. While it is saved, it already has what was chosen here.
  useFollowedRecord(form, form.isSubmitting ? undefined : stored, toUnits)
  useTopBarButton({
    id: 'unitsSaveButton',
    text: 'Save',
    state: form.submitState,
    onPress: form.submit,
  })
  return (
    <Page>
      <UnitTable
        heading="Distance and Volume"
        choices={distanceUnits}
        chosen={form.values.preferredUnits}
        onChoose={value => form.setValue('preferredUnits', value)}
      />
      <UnitTable
        heading="Fuel Economy"
        choices={fuelEconomyUnits}
        chosen={form.values.preferredFuelEconomyUnits}
        onChoose={value => form.setValue('preferredFuelEconomyUnits', value)}
      />
    </Page>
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
