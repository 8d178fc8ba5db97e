import {omitBy} from 'es-toolkit'
import {StyleSheet} from 'react-native'
import {object, string} from 'yup'

import {Button} from '@/components/Button/Button'
import {TextButton} from '@/components/Button/TextButton'
import {FormField} from '@/components/Form/FormField'
import {useRequestForm} from '@/components/Form/useRequestForm'
import {useBusyOverlay} from '@/components/Loading/useBusyOverlay'
import {PhoneNumberTextInput} from '@/components/PhoneNumberInput/PhoneNumberTextInput'
import {
  type PhoneNumberTest,
  usePhoneNumberTest,
} from '@/components/PhoneNumberInput/usePhoneRegion'
import {NameInput} from '@/components/TextInput/NameInput'
import type {OAuthProvider, OAuthUser} from '@/state/authentication/actions'
import type {ErrorEntry} from '@/state/requests/createSlice'
import {createAccountViaOAuth} from '@/state/user/actions'
import {fonts} from '@/themes/fontFamilies'

interface CreateAccountWithOAuthAuthenticationFormProps {
  oauthProvider: OAuthProvider
  userData: OAuthUser
  onSubmitSuccess: () => void
  onSubmitError: (error: ErrorEntry) => void
}

/** Apple forbids asking for a name that it does not share. */
const getValidationSchema = (isPhoneNumber: PhoneNumberTest, oauthProvider: OAuthProvider) => {
  const phoneNumber = string()
    .trim()
    .test('phoneNumber', 'Mobile number must be valid.', isPhoneNumber)
  return oauthProvider === 'apple'
    ? object({phoneNumber})
    : object({
        phoneNumber,
        firstName: string().trim().required('First name is required.'),
        lastName: string().trim().required('Last name is required.'),
      })
}

/** Asks for data that an account needs and the provider has not sent. */
export function CreateAccountWithOAuthAuthenticationForm({
  oauthProvider,
  userData,
  onSubmitSuccess,
  onSubmitError,
}: CreateAccountWithOAuthAuthenticationFormProps) {
  const isPhoneNumber = usePhoneNumberTest()
  const {firstName = '', lastName = '', phoneNumber = ''} = userData
  const form = useRequestForm({
    initialValues: {firstName, lastName, phoneNumber},
    schema: getValidationSchema(isPhoneNumber, oauthProvider),
    fields: {
      firstName: {next: 'lastName', trim: 'whenLeft', checkedWhenLeft: true},
      lastName: {next: 'phoneNumber', trim: 'whenLeft', checkedWhenLeft: true},
      phoneNumber: {submits: true},
    },
    toRequest(values) {
      const known: OAuthUser = {...userData, ...values}
      return createAccountViaOAuth(oauthProvider, {
        ...omitBy(known, value => value === ''),
        userType: known.userType,
      })
    },
    onSuccess: onSubmitSuccess,
    onError: onSubmitError,
  })
  // Blocks the screen: after going back, the user would be signed in behind the sign-in screen.
  useBusyOverlay(form.isSubmitting)

  return (
    <>
      {oauthProvider !== 'apple' && (
        <>
          <FormField error={form.shownErrorOf('firstName')}>
            <NameInput name="first" {...form.input('firstName')} />
          </FormField>
          <FormField error={form.shownErrorOf('lastName')}>
            <NameInput name="last" {...form.input('lastName')} />
          </FormField>
        </>
      )}
      <FormField error={form.shownErrorOf('phoneNumber')}>
        <PhoneNumberTextInput {...form.input('phoneNumber')} placeholder="Mobile Number" />
      </FormField>
      <Button loading={form.isSubmitting} onPress={form.submit} style={styles.button}>
        Create Account
      </Button>
      {oauthProvider === 'apple' && (
        <TextButton onPress={form.submit} style={styles.later}>
          I'll set up my number later.
        </TextButton>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  button: {marginTop: 10, marginBottom: 5},
  later: {marginVertical: 10, fontFamily: fonts.helveticaNowRegular},
})
