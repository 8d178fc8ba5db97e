import {StyleSheet} from 'react-native'
import {object, string} from 'yup'

import {Button} from '@/components/Button/Button'
import {FormField} from '@/components/Form/FormField'
import {FormPage} from '@/components/Form/FormPage'
import {useRequestForm} from '@/components/Form/useRequestForm'
import {Text} from '@/components/Text/Text'
import {EmailInput} from '@/components/TextInput/EmailInput'
import {closeButton} from '@/components/TopBarButton/closeButton'
import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import {
  useTransparentTopBarEffect,
  useTransparentTopBarOptions,
} from '@/navigation/options/transparentTopBar'
import {screen} from '@/navigation/rootLayout'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {requestPasswordReset} from '@/state/forgotPassword/actions'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'

import {showPasswordResetFailure} from './failureAlerts'

const emailSchema = object({
  email: string().email('Email must be valid.').required('Email is required.'),
})

/** Requests a mail with a link for setting a new password. */
export const RequestPasswordResetScreen: NavigationComponent = () => {
  const componentId = useHostComponentId()
  const typedAtSignIn = useGlobalNavigationProps('RequestPasswordResetScreen', 'email')
  const topBarOptions = useTransparentTopBarOptions()
  useTransparentTopBarEffect()
  const form = useRequestForm({
    isFleeting: true,
    initialValues: {email: typedAtSignIn ?? ''},
    schema: emailSchema,
    fields: {email: {trim: 'always', submits: true}},
    toRequest: ({email}) => requestPasswordReset(email),
    onSuccess(_, sent) {
      form.reset(sent)
      const confirmation = screen('RequestPasswordResetConfirmationScreen', {}, topBarOptions)
      void ForwardNavigation.push(componentId, confirmation)
    },
    onError: showPasswordResetFailure,
  })

  return (
    <FormPage style={styles.column}>
      <Text style={styles.explanation}>We'll send an email so you can set a new password!</Text>
      <FormField label="Email" error={form.shownErrorOf('email')} style={styles.field}>
        <EmailInput {...form.input('email')} />
      </FormField>
      <Button loading={form.isSubmitting} onPress={form.submit}>
        Send Email
      </Button>
    </FormPage>
  )
}
RequestPasswordResetScreen.navigationOptions = {
  name: 'Reset Password',
  topBar: {
    visible: true,
    background: {color: 'transparent'},
    rightButtons: [closeButton('requestPasswordRestCloseButton')],
  },
}

const styles = StyleSheet.create({
  column: {paddingTop: 40, paddingHorizontal: 30, paddingBottom: 30},
  explanation: {
    alignSelf: 'center',
    maxWidth: 260,
    marginBottom: 20,
    lineHeight: 22,
    textAlign: 'center',
  },
  field: {marginBottom: 20},
})
