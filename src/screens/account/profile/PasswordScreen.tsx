import {StyleSheet} from 'react-native'
import {object, string} from 'yup'

import {FormErrorText} from '@/components/Form/FormErrorText'
import {FormPage} from '@/components/Form/FormPage'
import {newPassword} from '@/components/Form/newPassword'
import {useRequestForm} from '@/components/Form/useRequestForm'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCell} from '@/components/TableView/TableViewCell'
import {TableViewHeading} from '@/components/TableView/TableViewHeading'
import {PasswordInput} from '@/components/TextInput/PasswordInput'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {useClose} from '@/navigation/commands/useClose'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {changePassword} from '@/state/user/actions'

const schema = object({
  currentPassword: string().required('Current Password is required.'),
  newPassword: newPassword({missing: 'New Password is required.'}),
  retypePassword: string()
    .required('Re-type Password is required.')
    .test('same', 'New passwords do not match.', (value, {parent}) => value === parent.newPassword),
})

/** Changes the password, for accounts that have one. */
export const PasswordScreen: NavigationComponent = () => {
  const form = useRequestForm({
    initialValues: {currentPassword: '', newPassword: '', retypePassword: ''},
    schema,
    fields: {
      currentPassword: {next: 'newPassword'},
      newPassword: {next: 'retypePassword'},
      retypePassword: {submits: true},
    },
    toRequest: changePassword,
    onSuccess: useClose(),
    onError: ({response}) =>
      showAlert(
        'Unable to change password',
        response?.status === 400
          ? 'Please check your current password, and try again.'
          : 'Unable to change your password at this time, please try again.',
      ),
  })
  const isComplete = Object.values(form.values).every(Boolean)
  useTopBarButton({
    id: 'passwordSaveButton',
    text: 'Update',
    state: form.isSubmitting ? 'busy' : isComplete ? 'enabled' : 'disabled',
    onPress: form.submit,
  })
  return (
    <FormPage>
      <TableViewHeading>Current Password</TableViewHeading>
      <TableView>
        <TableViewCell>
          <PasswordInput
            {...form.input('currentPassword')}
            placeholder="Current Password"
            style={styles.input}
          />
        </TableViewCell>
      </TableView>
      <FormErrorText style={styles.error}>{form.shownErrorOf('currentPassword')}</FormErrorText>

      <TableViewHeading style={{paddingTop: 25}}>New Password</TableViewHeading>
      <TableView>
        <TableViewCell>
          <PasswordInput
            {...form.input('newPassword')}
            placeholder="New Password"
            isNew
            style={styles.input}
          />
        </TableViewCell>
        <TableViewCell>
          <PasswordInput
            {...form.input('retypePassword')}
            placeholder="Re-type Password"
            isNew
            style={styles.input}
          />
        </TableViewCell>
      </TableView>
      <FormErrorText style={styles.error}>{form.shownErrorOf('newPassword')}</FormErrorText>
      <FormErrorText style={styles.error}>{form.shownErrorOf('retypePassword')}</FormErrorText>
    </FormPage>
  )
}
PasswordScreen.navigationOptions = {topBar: {title: {text: 'Update Password'}}}

const styles = StyleSheet.create({
  input: {flex: 1},
  error: {marginTop: 10, marginHorizontal: 15},
})
