import {FormPage} from '@/components/Form/FormPage'
import {useAllRules} from '@/components/NotificationRules/useAllRules'
import {AwaitedView} from '@/components/ServerData/AwaitedView'
import {ServerData} from '@/components/ServerData/ServerData'
import {useFetch} from '@/components/ServerData/useFetch'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {useClose} from '@/navigation/commands/useClose'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {fetchContacts} from '@/state/contacts/actions'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {fetchAccount} from '@/state/user/actions'
import {useSelector} from '@/state/useSelector'

import {RecipientFields} from './RecipientFields'
import {useRecipientForm} from './useRecipientForm'

/** Adds an SMS recipient. */
export const IncidentDetectionContactAddScreen: NavigationComponent = () => {
  const close = useClose('modal')
  const contacts = useSelector((state: RootState) => state.contacts.data)
  const fetch = useFetch(fetchContacts, contacts ? null : [])
  const {rules, fetch: rulesFetch} = useAllRules()
  return (
    <ServerData name="the recipients" fetch={fetch} data={contacts}>
      {() =>
        // If the rules could not be loaded, a recipient can still be added, but is not informed about any
        // vehicle yet.
        rules || rulesFetch.status === 'failed' ? (
          <NewContactForm onDone={close} />
        ) : (
          <AwaitedView name="the vehicles" />
        )
      }
    </ServerData>
  )
}
IncidentDetectionContactAddScreen.navigationOptions = {
  topBar: {
    title: {text: 'Add SMS Recipient'},
    leftButtons: [cancelButton('ContactEditCancelButton')],
  },
}

function NewContactForm({onDone}: {onDone: () => void}) {
  const vehicleId = useGlobalNavigationProps('IncidentDetectionContactAddScreen', 'vehicleId')
  const form = useRecipientForm({vehicleId}, onDone)
  // The account determines the country of phone numbers.
  useFetch(fetchAccount, [])
  useTopBarButton({
    id: 'ContactAddSaveButton',
    text: 'Add',
    // Enabled without a change, because for the first recipient the user's own name and number are filled in.
    state: form.isSubmitting ? 'busy' : form.isValid ? 'enabled' : 'disabled',
    onPress: form.submit,
  })
  return (
    <FormPage>
      <RecipientFields form={form} autoFocus />
    </FormPage>
  )
}
