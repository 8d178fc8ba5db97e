import {useDispatch} from 'react-redux'
import {object, string} from 'yup'

import {FormPage} from '@/components/Form/FormPage'
import {TextRow} from '@/components/Form/TextRow'
import {useForm} from '@/components/Form/useForm'
import {TableView} from '@/components/TableView/TableView'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {useClose} from '@/navigation/commands/useClose'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {setCustomCompany} from '@/state/insurance/actions'

const schema = object({name: string().trim().required('Insurance company name is required.')})

/** Adds a company that is not in the service's list. It is stored on this phone only. */
export const AddInsuranceCompanyScreen: NavigationComponent = () => {
  const dispatch = useDispatch()
  const close = useClose('modal')
  const form = useForm({
    initialValues: {name: ''},
    schema,
    fields: {name: {submits: true}},
    onSubmit({name}) {
      dispatch(setCustomCompany(name))
      close()
    },
  })
  useTopBarButton({
    id: 'addInsuranceCompanyAddButton',
    text: 'Add',
    state: form.submitState === 'disabled' ? 'disabled' : 'enabled',
    onPress: form.submit,
  })
  return (
    <FormPage>
      <TableView>
        <TextRow
          {...form.input('name')}
          label="Insurance Company"
          isRequired
          placeholder="Name"
          autoFocus
        />
      </TableView>
    </FormPage>
  )
}
AddInsuranceCompanyScreen.navigationOptions = {
  topBar: {
    title: {text: 'Insurance Company'},
    leftButtons: [cancelButton('addInsuranceCompanyCancelButton')],
  },
}
