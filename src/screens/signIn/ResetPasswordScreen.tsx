import {useEffect} from 'react'
import {StyleSheet} from 'react-native'
import {useDispatch} from 'react-redux'
import {object, string} from 'yup'

import {Button} from '@/components/Button/Button'
import {FormField} from '@/components/Form/FormField'
import {FormPage} from '@/components/Form/FormPage'
import {newPassword} from '@/components/Form/newPassword'
import {useRequestForm} from '@/components/Form/useRequestForm'
import {Text} from '@/components/Text/Text'
import {PasswordInput} from '@/components/TextInput/PasswordInput'
import {closeButton} from '@/components/TopBarButton/closeButton'
import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {useClose} from '@/navigation/commands/useClose'
import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import {useIsScreenFocused} from '@/navigation/context/useIsScreenFocused'
import {useIsStillShown} from '@/navigation/host/hostedInstance'
import {
  useTransparentTopBarEffect,
  useTransparentTopBarOptions,
} from '@/navigation/options/transparentTopBar'
import {screen} from '@/navigation/rootLayout'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {logout} from '@/state/authentication/actions'
import {readEmailClaim} from '@/state/authorization/readEmailClaim'
import {isLinkRefused, resetPassword} from '@/state/forgotPassword/actions'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {setRememberedEmail} from '@/state/rememberedEmail/actions'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {fonts} from '@/themes/fontFamilies'

import {showPasswordResetFailure} from './failureAlerts'
import {openPasswordReset} from './openPasswordReset'

const newPasswordSchema = object({
  password: newPassword({subject: 'Must', missing: 'Required.'}),
  passwordConfirmation: string()
    .required('Required.')
    .test('same', 'Passwords do not match.', (value, {parent}) => value === parent.password),
})

/** Sets a new password for the account of a mailed link. */
export const ResetPasswordScreen: NavigationComponent = () => {
  const dispatch = useDispatch()
  const componentId = useHostComponentId()
  const goBack = useClose()
  const isStillShown = useIsStillShown()
  const token = useGlobalNavigationProps('ResetPasswordScreen', 'token') ?? ''
  const email = readEmailClaim(token)
  const topBarOptions = useTransparentTopBarOptions()
  useTransparentTopBarEffect()

  const isScreenFocused = useIsScreenFocused()
  const hasReconstructed = useSelector(({router}: RootState) => router.hasReconstructed)
  useEffect(() => {
    if (isScreenFocused && hasReconstructed) dispatch(logout())
  }, [dispatch, isScreenFocused, hasReconstructed])

  const form = useRequestForm({
    initialValues: {password: '', passwordConfirmation: ''},
    schema: newPasswordSchema,
    fields: {password: {next: 'passwordConfirmation'}, passwordConfirmation: {submits: true}},
    toRequest: ({password}) => resetPassword({token, password}),
    onSuccess() {
      if (email) dispatch(setRememberedEmail(email))
      const confirmation = screen('ResetPasswordConfirmationScreen', {}, topBarOptions)
      // The link cannot be used again, so there is nothing to go back to.
      void ForwardNavigation.setStackRoot(componentId, confirmation)
    },
    onError(error) {
      if (isLinkRefused(error)) offerNewLink()
      else showPasswordResetFailure(error)
    },
  })
  // The screen that requests a new mail lies below, unless the user has closed both.
  const askForLink = () => (isStillShown() ? goBack() : void openPasswordReset(email ?? ''))
  const offerNewLink = () =>
    showAlert(
      'This link is no longer valid',
      'It may have been used before, or be incomplete. We can email you a new one.',
      [
        {text: 'Cancel', style: 'cancel'},
        {text: 'Get New Link', onPress: askForLink},
      ],
    )

  return (
    <FormPage style={styles.column}>
      <Text style={styles.explanation}>
        {email ? (
          <>
            Let's set a password for <Text style={styles.email}>{email}</Text>.
          </>
        ) : (
          "Let's set a new password."
        )}
      </Text>
      <FormField label="New Password" error={form.shownErrorOf('password')}>
        <PasswordInput {...form.input('password')} placeholder="New Password" isNew />
      </FormField>
      <FormField label="Re-type New Password" error={form.shownErrorOf('passwordConfirmation')}>
        <PasswordInput
          {...form.input('passwordConfirmation')}
          placeholder="Re-type password"
          isNew
        />
      </FormField>
      <Button loading={form.isSubmitting} onPress={form.submit} style={styles.button}>
        Save Password
      </Button>
    </FormPage>
  )
}
ResetPasswordScreen.navigationOptions = {
  name: 'New Password',
  topBar: {
    visible: true,
    background: {color: 'transparent'},
    rightButtons: [closeButton('resetPasswordScreenCloseButton')],
  },
}

const styles = StyleSheet.create({
  column: {minHeight: '67%', justifyContent: 'center', paddingHorizontal: 20, paddingVertical: 20},
  explanation: {marginBottom: 20, lineHeight: 22, textAlign: 'center'},
  email: {fontFamily: fonts.helveticaNowBold},
  button: {marginTop: 10},
})
