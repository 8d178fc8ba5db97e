import {FormPage} from '@/components/Form/FormPage'
import {useFetch} from '@/components/ServerData/useFetch'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useCloseButton} from '@/components/TopBarButton/closeButton'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {fetchAccount} from '@/state/user/actions'

import {RecipientFields} from './RecipientFields'
import {useRecipientForm} from './useRecipientForm'

const CANCEL = 'ContactEditCancelButton'

/** Adds somebody who is told of impacts. */
export const IncidentDetectionContactAddScreen: NavigationComponent = () => {
  const vehicleId = useGlobalNavigationProps('IncidentDetectionContactAddScreen', 'vehicleId')
  const form = useRecipientForm({vehicleId}, useCloseButton(CANCEL))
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
IncidentDetectionContactAddScreen.displayName = 'IncidentDetectionContactAddScreen'
IncidentDetectionContactAddScreen.navigationOptions = {
  topBar: {title: {text: 'Add SMS Recipient'}, leftButtons: [cancelButton(CANCEL)]},
}
