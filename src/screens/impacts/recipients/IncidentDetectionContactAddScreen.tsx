import {useSelector} from 'react-redux'

import {FormPage} from '@/components/Form/FormPage'
import {AwaitedView} from '@/components/ServerData/AwaitedView'
import {ServerData} from '@/components/ServerData/ServerData'
import {useFetch} from '@/components/ServerData/useFetch'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useCloseButton} from '@/components/TopBarButton/closeButton'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {fetchContacts} from '@/state/contacts/actions'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {fetchAccount} from '@/state/user/actions'

import {RecipientFields} from './RecipientFields'
import {useAllRules} from './useAllRules'
import {useRecipientForm} from './useRecipientForm'

const CANCEL = 'ContactEditCancelButton'

/** Adds somebody who is told of impacts. */
export const IncidentDetectionContactAddScreen: NavigationComponent = () => {
  const close = useCloseButton(CANCEL)
  const contacts = useSelector((state: RootState) => state.contacts.data)
  const fetch = useFetch(fetchContacts, contacts ? null : [])
  const {rules, fetch: rulesFetch} = useAllRules()
  return (
    <ServerData name="the recipients" fetch={fetch} data={contacts}>
      {() =>
        // Somebody can be added without them, though he hears of no vehicle then.
        rules || rulesFetch.status === 'failed' ? (
          <NewContactForm onDone={close} />
        ) : (
          <AwaitedView name="the vehicles" />
        )
      }
    </ServerData>
  )
}
IncidentDetectionContactAddScreen.displayName = 'IncidentDetectionContactAddScreen'
IncidentDetectionContactAddScreen.navigationOptions = {
  topBar: {title: {text: 'Add SMS Recipient'}, leftButtons: [cancelButton(CANCEL)]},
}

function NewContactForm({onDone}: {onDone: () => void}) {
  const vehicleId = useGlobalNavigationProps('IncidentDetectionContactAddScreen', 'vehicleId')
  const form = useRecipientForm({vehicleId}, onDone)
  // It tells the country that phone numbers belong to.
  useFetch(fetchAccount, [])
  useTopBarButton({
    id: 'ContactAddSaveButton',
    text: 'Add',
    // The user may be the first recipient: his own name and number are there already.
    state: form.isSubmitting ? 'busy' : form.isValid ? 'enabled' : 'disabled',
    onPress: form.submit,
  })
  return (
    <FormPage>
      <RecipientFields form={form} autoFocus />
    </FormPage>
  )
}
