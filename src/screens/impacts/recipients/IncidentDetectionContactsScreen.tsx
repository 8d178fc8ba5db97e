/*
 * Lists the SMS recipients and lets the user switch each of them on or off for one vehicle.
 * Contacts and notification rules are fetched separately: the list waits for the contacts only,
 * while the vehicle's rules decide whether the rows get switches. Adding and editing happen in a
 * modal, which writes to the same store that this list reads from, so nothing is handed back.
 */
import {StyleSheet, View} from 'react-native'

import {Button} from '@/components/Button/Button'
import {Page} from '@/components/Layout/Page'
import {useAllRules} from '@/components/NotificationRules/useAllRules'
import {AwaitedView} from '@/components/ServerData/AwaitedView'
import {ServerData} from '@/components/ServerData/ServerData'
import {useFetch} from '@/components/ServerData/useFetch'
import {TableView} from '@/components/TableView/TableView'
import {Text} from '@/components/Text/Text'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import {type OpenedComponent, screen} from '@/navigation/rootLayout'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {type Contact, fetchContacts} from '@/state/contacts/actions'
import {getDriveAlertSettings} from '@/state/driveAlerts/selectors'
import type {DriveAlertSettings} from '@/state/driveAlerts/settings'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {Fetch} from '@/state/requests/useFetchWhile'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'

import {RecipientRow} from './RecipientRow'

/**
 * Joins the top bar button in navigationOptions to its handler in useTopBarButtonPress. Both must
 * use the same id, or a press would not reach `add`.
 */
const ADD = 'AddContactButton'

/**
 * The editor gets a stack of its own inside the modal, because the form pushes the list of
 * vehicles on top of itself.
 */
const openEditor = (editor: OpenedComponent) =>
  ThrottleNavigation.showModal({stack: {id: 'ContactConfigurationStack', children: [editor]}})

/** Selects who gets a text message after an impact of a vehicle. */
export const IncidentDetectionContactsScreen: NavigationComponent = () => {
  const vehicleId = useGlobalNavigationProps('IncidentDetectionContactsScreen', 'vehicleId')
  const contacts = useSelector((state: RootState) => state.contacts.data)
  const fetch = useFetch(fetchContacts, [])
  // The form for a new recipient needs the rules of all vehicles.
  const {fetch: rulesFetch} = useAllRules()
  // Undefined until the rules of this vehicle are in the store, and also after they could not be
  // loaded.
  const settings = useSelector((state: RootState) => getDriveAlertSettings(state, {vehicleId}))
  // The vehicle goes along so that the form for a new recipient starts with it selected.
  const add = () => openEditor(screen('IncidentDetectionContactAddScreen', {vehicleId}))
  useTopBarButtonPress(ADD, add)
  return (
    <Page contentContainerStyle={styles.page}>
      <ServerData
        name="the recipients"
        fetch={fetch}
        data={contacts}
        empty={<NobodyYet onAdd={add} />}
      >
        {known => <Recipients contacts={known} settings={settings} settingsFetch={rulesFetch} />}
      </ServerData>
    </Page>
  )
}
IncidentDetectionContactsScreen.navigationOptions = {
  topBar: {
    title: {text: 'SMS Recipients'},
    rightButtons: [{id: ADD, icon: 'plus', accessibilityLabel: 'Add Recipient'}],
  },
}

interface RecipientsProps {
  contacts: readonly Contact[]
  /** The notification rules of the vehicle. */
  settings: DriveAlertSettings | undefined
  settingsFetch: Fetch
}

function Recipients({contacts, settings, settingsFetch}: RecipientsProps) {
  // Missing settings count as selectable while they are still loading, so the rows show their
  // switches from the start and do not change their layout when the rules arrive. If the settings
  // are undefined and the status is, for instance, "failed", the switches go and the notice takes
  // the place of the explanation. The rows can still be pressed, so recipients remain editable.
  const canSelect = settings !== undefined || settingsFetch.status === 'loading'
  return (
    <>
      {canSelect ? (
        <Text style={styles.explanation}>
          Select the recipients you want to alert in the event of an impact.
        </Text>
      ) : (
        <AwaitedView
          name="the settings of this vehicle"
          fetch={settingsFetch}
          style={styles.failure}
        />
      )}
      <TableView>
        {contacts.map(contact => (
          <RecipientRow
            key={contact._id}
            contact={contact}
            hasSwitch={canSelect}
            settings={settings}
            onPress={() =>
              openEditor(screen('IncidentDetectionContactEditScreen', {contactId: contact._id}))
            }
          />
        ))}
      </TableView>
    </>
  )
}

/**
 * Stands in for an empty list and offers the same action as the plus button in the top bar.
 */
const NobodyYet = ({onAdd}: {onAdd: () => void}) => (
  <View style={styles.nobody}>
    <Text style={styles.invitation}>
      No recipients have been setup.{'\n\n'}Start by adding a recipient you want to alert in the
      event of an impact.
    </Text>
    <Button onPress={onAdd} style={styles.add}>
      Add Recipient
    </Button>
  </View>
)

const styles = StyleSheet.create({
  page: {flexGrow: 1, paddingBottom: 25},
  explanation: {padding: 15, lineHeight: 20},
  failure: {flexGrow: 0, paddingVertical: 15},
  nobody: {flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 25, padding: 15},
  invitation: {maxWidth: 270, lineHeight: 20, textAlign: 'center'},
  add: {width: '100%', maxWidth: 250},
})
