import {StyleSheet, View} from 'react-native'
import {useStore} from 'react-redux'
import {object} from 'yup'

import {FormErrorText} from '@/components/Form/FormErrorText'
import {FormPage} from '@/components/Form/FormPage'
import {reachableEmail} from '@/components/Form/reachableEmail'
import {useRequestForm} from '@/components/Form/useRequestForm'
import {LabelText} from '@/components/TableView/LabelText'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCell} from '@/components/TableView/TableViewCell'
import {TableViewCellWithCircleCheckbox} from '@/components/TableView/TableViewCellWithCircleCheckbox'
import {Text} from '@/components/Text/Text'
import {EmailInput} from '@/components/TextInput/EmailInput'
import {RightAlignedTextInput} from '@/components/TextInput/RightAlignedTextInput'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {useClose} from '@/navigation/commands/useClose'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {shareVehicle} from '@/state/vehicleSharing/actions'
import {getInvitedEmail} from '@/state/vehicleSharing/selectors'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import type {VehicleRole} from '@/state/vehicles/vehicle'

import {RolePicker} from './RolePicker'

const HINT = 'Enter the email of the user you want to invite to share this vehicle with'

interface Invitation {
  email: string
  shouldCloneAlertSettings: boolean
  role: VehicleRole
}

const blank: Invitation = {email: '', shouldCloneAlertSettings: false, role: 'viewer'}

/** Shares the vehicle with another person. Without an account he gets an invitation. */
export const ShareVehicleAddUserScreen: NavigationComponent = () => {
  const {getState} = useStore<RootState>()
  const vehicleId = useGlobalNavigationProps('ShareVehicleAddUserScreen', 'vehicleId')
  const form = useRequestForm({
    initialValues: blank,
    schema: object({email: reachableEmail('Email must be valid').required('Email is required')}),
    fields: {email: {trim: 'always', checkedWhenLeft: true}},
    toRequest({email, role, shouldCloneAlertSettings}) {
      const vehicleName = getVehicleByVehicleId(getState(), {vehicleId})?.displayName ?? ''
      return shareVehicle({vehicleId, email, vehicleName, role, shouldCloneAlertSettings})
    },
    onSuccess: useClose(),
    onError({made}) {
      const person = getInvitedEmail(getState(), {vehicleId, personId: made})
      const remaining = person ? `\n\n${person} may still have access.` : ''
      showAlert('Oops', `Unable to share the Vehicle. Please try again.${remaining}`)
    },
  })
  useTopBarButton({
    id: 'ShareVehicleButton',
    text: 'Add',
    state: form.submitState,
    onPress: form.submit,
  })
  const {role, shouldCloneAlertSettings} = form.values
  return (
    <FormPage>
      <View style={styles.page}>
        <Text style={styles.explanation}>{HINT}</Text>
        <View>
          <TableView>
            <TableViewCell accessible={false} onPress={() => form.focus('email')}>
              <LabelText>Email Address</LabelText>
              <RightAlignedTextInput
                {...form.input('email')}
                InputAs={EmailInput}
                accessibilityHint={HINT}
                placeholder=""
                returnKeyType="done"
                style={styles.input}
              />
            </TableViewCell>
            <TableViewCellWithCircleCheckbox
              selected={shouldCloneAlertSettings}
              onPress={() => form.setValue('shouldCloneAlertSettings', !shouldCloneAlertSettings)}
            >
              <LabelText>Copy my Alert Settings</LabelText>
            </TableViewCellWithCircleCheckbox>
          </TableView>
          <FormErrorText style={styles.error}>{form.shownErrorOf('email')}</FormErrorText>
        </View>
        <Text style={styles.explanation}>
          Select which permission you want to give the user you are sharing a vehicle with.
        </Text>
        <RolePicker role={role} onChange={chosen => form.setValue('role', chosen)} />
      </View>
    </FormPage>
  )
}
ShareVehicleAddUserScreen.navigationOptions = {topBar: {title: {text: 'Add User'}}}

const styles = StyleSheet.create({
  page: {gap: 20},
  explanation: {paddingHorizontal: 15, lineHeight: 20},
  input: {flex: 1},
  error: {marginTop: 8, marginHorizontal: 15},
})
