import {isEqual} from 'es-toolkit'
import {StyleSheet} from 'react-native'

import {Page} from '@/components/Layout/Page'
import {LabelText} from '@/components/TableView/LabelText'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCellWithCheckMark} from '@/components/TableView/TableViewCellWithCheckMark'
import {useClose} from '@/navigation/commands/useClose'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {formatLead, leadChoices, type ReminderLead} from '@/state/vehicles/reminderLead'

import type {RecordName} from './topBars'

/** Each is opened over its own form. */
export const RenewalReminderScreen = createReminderScreen('Renewal')
export const InsuranceReminderScreen = createReminderScreen('Insurance')

function createReminderScreen(record: RecordName): NavigationComponent {
  const name = `${record}ReminderScreen` as const

  const ReminderScreen: NavigationComponent = () => {
    const {lead, onChoose} = useGlobalNavigationProps(name)
    const close = useClose()
    const row = (choice: ReminderLead) => (
      <TableViewCellWithCheckMark
        key={formatLead(choice)}
        selected={isEqual(choice, lead)}
        onPress={() => {
          onChoose(choice)
          close()
        }}
      >
        <LabelText>{formatLead(choice)}</LabelText>
      </TableViewCellWithCheckMark>
    )
    const [none, ...leads] = leadChoices
    return (
      <Page>
        <TableView style={styles.none}>{row(none!)}</TableView>
        <TableView style={styles.leads}>{leads.map(row)}</TableView>
      </Page>
    )
  }
  ReminderScreen.navigationOptions = {topBar: {title: {text: 'Reminder'}}}
  return ReminderScreen
}

const styles = StyleSheet.create({
  none: {marginVertical: 25},
  leads: {marginBottom: 25},
})
