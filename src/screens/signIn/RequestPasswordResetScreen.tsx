import {useContext, useState} from 'react'
import {ScrollView, StyleSheet} from 'react-native'

import {Button} from '@/components/Button/Button'
import {FormField} from '@/components/Form/FormField'
import {PageSheetKeyboardAvoidingView} from '@/components/KeyboardAvoiding/PageSheetKeyboardAvoidingView'
import {Text} from '@/components/Text/Text'
import {EmailInput} from '@/components/TextInput/EmailInput'
import {closeButton, useCloseButton} from '@/components/TopBarButton/closeButton'
import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {HostedInstanceContext} from '@/navigation/host/hostedInstance'
import {
  useTransparentTopBarEffect,
  useTransparentTopBarOptions,
} from '@/navigation/options/transparentTopBar'
import {screen} from '@/navigation/rootLayout'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {requestPasswordReset} from '@/state/forgotPassword/actions'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {useRequest} from '@/state/requests/useRequest'

const CLOSE = 'requestPasswordRestCloseButton'

/** Has a link mailed with which the user can set a new password. */
export const RequestPasswordResetScreen: NavigationComponent = () => {
  const {componentId} = useContext(HostedInstanceContext)
  const typedAtSignIn = useGlobalNavigationProps('RequestPasswordResetScreen', 'email')
  const [email, setEmail] = useState(typedAtSignIn ?? '')
  const topBarOptions = useTransparentTopBarOptions()
  useTransparentTopBarEffect()
  useCloseButton(CLOSE)
  const {send, isSending} = useRequest('forgotPassword', {
    onSuccess() {
      const confirmation = screen('RequestPasswordResetConfirmationScreen', {}, topBarOptions)
      void ForwardNavigation.push(componentId, confirmation)
    },
    onError: () =>
      showAlert('Unable to reset password', 'Unable to reset password, please try again.'),
  })
  const submit = () => send(requestPasswordReset(email))

  return (
    <PageSheetKeyboardAvoidingView>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.column}>
        <Text style={styles.explanation}>
          We'll send an email so you can set a{'\n'}new password!
        </Text>
        <FormField label="Email" style={styles.field}>
          <EmailInput
            value={email}
            onChangeText={text => setEmail(text.trim())}
            onSubmitEditing={submit}
          />
        </FormField>
        <Button loading={isSending} onPress={submit}>
          Send Email
        </Button>
      </ScrollView>
    </PageSheetKeyboardAvoidingView>
  )
}
RequestPasswordResetScreen.displayName = 'RequestPasswordResetScreen'
RequestPasswordResetScreen.navigationOptions = {
  topBar: {
    visible: true,
    background: {color: 'transparent'},
    rightButtons: [closeButton(CLOSE)],
  },
}

const styles = StyleSheet.create({
  column: {paddingTop: 40, paddingHorizontal: 30, paddingBottom: 30},
  explanation: {marginBottom: 20, lineHeight: 22, textAlign: 'center'},
  field: {marginBottom: 20},
})
