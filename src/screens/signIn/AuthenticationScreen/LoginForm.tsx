/*
 * Shows the login form and connects its two ways of signing in, the password request and the
 * sensor button, to the same success callback. The address field starts from the `email` prop or,
 * without one, from the store, and it is filled again whenever the remembered address changes. The
 * enrolment in the store decides whether the sensor button lies over the address field.
 */
import type {ComponentProps, ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {useStore} from 'react-redux'
import {object, string} from 'yup'

import {Button} from '@/components/Button/Button'
import {TextButton} from '@/components/Button/TextButton'
import {FormField} from '@/components/Form/FormField'
import {useRequestForm} from '@/components/Form/useRequestForm'
import {useBusyOverlay} from '@/components/Loading/useBusyOverlay'
import {Text} from '@/components/Text/Text'
import {EmailInput} from '@/components/TextInput/EmailInput'
import {PasswordInput} from '@/components/TextInput/PasswordInput'
import {authenticateViaLocalUserLogin, type SignInAnswer} from '@/state/authentication/actions'
import type {ErrorEntry} from '@/state/requests/createSlice'
import type {RootState} from '@/state/rootReducer'
import {useEveryChange} from '@/state/useEveryChange'
import {useSelector} from '@/state/useSelector'

import {BiometricAuthenticationButton} from './BiometricAuthenticationButton'

/**
 * `askedForRef` is only passed through to the sensor button. It has to belong to a parent that
 * stays mounted, or the button would ask again each time this form returns.
 */
interface LoginFormProps
  extends Pick<ComponentProps<typeof BiometricAuthenticationButton>, 'askedForRef'> {
  /** Shown below the password. */
  children?: ReactNode
  /** Replaces the address of the last sign-in. */
  email?: string
  /**
   * Called for the password and for the sensor alike.
   */
  onSubmitSuccess: (answer: SignInAnswer) => void
  /**
   * Called for the password request only, since the sensor button shows its own alerts.
   */
  onSubmitError: (error: ErrorEntry) => void
  /**
   * Gets the address as it stands in the field, which may be empty or not yet valid.
   */
  onResetPassword: (email: string) => void
  onCreateAccount: () => void
}

/**
 * The password merely has to be present. No rule about its length or characters is applied at
 * login.
 */
const schema = object({
  email: string().email('Email must be valid.').required('Email is required.'),
  password: string().required('Password is required.'),
})

/**
 * Kept outside the component because both the starting value and the subscription that resets the
 * form use it.
 */
const selectRememberedEmail = ({rememberedEmail}: RootState) => rememberedEmail.data

/** Empty if the address belongs to the account that signs in with the phone's sensor: the field is for other
 * accounts. */
function selectStartingEmail(state: RootState) {
  const remembered = selectRememberedEmail(state)
  const enrolled = state.biometricAuthentication.data
  return enrolled && enrolled !== remembered ? '' : remembered
}

/** Signs in with an e-mail address and a password, or with the phone's sensor if that is set up. */
export function LoginForm({
  askedForRef,
  children,
  email,
  onSubmitSuccess,
  onSubmitError,
  onResetPassword,
  onCreateAccount,
}: LoginFormProps) {
  // Gives `startingValues` the state at the moment of the call, without rendering again for every
  // change.
  const store = useStore<RootState>()
  const hasLoggedIn = useSelector((state: RootState) => state.hasLoggedIn.data)
  const isEnrolled = useSelector((state: RootState) => Boolean(state.biometricAuthentication.data))
  // A function, because it is needed for the first render and again after each change of the
  // remembered address. Only a missing `email` falls back to the store: an empty string is kept as
  // it is.
  const startingValues = () => ({
    email: email ?? selectStartingEmail(store.getState()),
    password: '',
  })
  const form = useRequestForm({
    isFleeting: true,
    initialValues: startingValues(),
    schema,
    fields: {email: {next: 'password', trim: 'always'}, password: {submits: true}},
    toRequest: authenticateViaLocalUserLogin,
    // The `email` here is the submitted one and hides the prop of the same name. The reset keeps
    // that address and clears the password, so the password does not stay in the form after a
    // sign-in.
    onSuccess({data}, {email}) {
      onSubmitSuccess(data)
      form.reset({email, password: ''})
    },
    onError: onSubmitError,
  })
  useBusyOverlay(form.isSubmitting)
  // Discards whatever is in both fields, a half-typed password included.
  useEveryChange(selectRememberedEmail, () => form.reset(startingValues()))

  return (
    <>
      {!hasLoggedIn && (
        <Text style={styles.hint}>
          Please sign in with the account created when purchasing your Quorvel device.
        </Text>
      )}
      <FormField label="Email" error={form.shownErrorOf('email')}>
        <View>
          <EmailInput {...form.input('email')} style={isEnrolled && styles.besideButton} />
          {isEnrolled && (
            <BiometricAuthenticationButton
              askedForRef={askedForRef}
              style={styles.biometricButton}
              onSuccess={onSubmitSuccess}
            />
          )}
        </View>
      </FormField>
      <FormField label="Password" error={form.shownErrorOf('password')}>
        <PasswordInput {...form.input('password')} placeholder="Password" returnKeyType="go" />
      </FormField>
      {children}
      <Button onPress={form.submit} style={styles.button}>
        Sign In
      </Button>
      <View style={styles.otherWays}>
        <TextButton onPress={() => onResetPassword(form.values.email)}>Reset Password</TextButton>
        <TextButton onPress={onCreateAccount}>Create Account</TextButton>
      </View>
    </>
  )
}

/**
 * The sensor button is 45 wide and sits 2 from the right edge, so it covers 47. The padding of 50
 * keeps a long address from running beneath it.
 */
const styles = StyleSheet.create({
  hint: {alignSelf: 'center', maxWidth: 320, marginBottom: 20, lineHeight: 20, textAlign: 'center'},
  besideButton: {paddingRight: 50},
  biometricButton: {position: 'absolute', right: 2, top: 2.5},
  button: {marginTop: 10},
  otherWays: {marginTop: 15, flexDirection: 'row', justifyContent: 'space-between'},
})
