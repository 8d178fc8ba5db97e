/*
 * Collects the details of a new account, checks them and sends them to `createAccount` together
 * with the id of an invitation, if there is one. An invitation can also fill in the phone number
 * and the address beforehand. The phone number formats arrive separately, and the form can be used
 * before they do: they feed both the check in the schema and the phone field. Success and failure
 * are reported to the parent.
 */
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {object, string} from 'yup'

import {Button} from '@/components/Button/Button'
import {FormField} from '@/components/Form/FormField'
import {newPassword} from '@/components/Form/newPassword'
import {reachableEmail} from '@/components/Form/reachableEmail'
import {useRequestForm} from '@/components/Form/useRequestForm'
import {useBusyOverlay} from '@/components/Loading/useBusyOverlay'
import {PhoneNumberField} from '@/components/PhoneNumberInput/PhoneNumberField'
import {usePhoneLocale} from '@/components/PhoneNumberInput/usePhoneLocale'
import {EmailInput} from '@/components/TextInput/EmailInput'
import {NameInput} from '@/components/TextInput/NameInput'
import {PasswordInput} from '@/components/TextInput/PasswordInput'
import type {SignInAnswer} from '@/state/authentication/actions'
import type {ErrorEntry} from '@/state/requests/createSlice'
import {createAccount} from '@/state/user/actions'

import {useLaterPhoneNumberFormats} from './useLaterPhoneNumberFormats'

/**
 * Every part is optional. An empty object gives an ordinary registration with empty fields.
 */
interface Invitation {
  email?: string
  phoneNumber?: string
  /**
   * Sent along unchanged and not shown in any field.
   */
  invitationShortId?: string
}

interface RegistrationFormProps {
  /** Shown below the password. */
  children?: ReactNode
  invitation: Invitation
  onSubmitSuccess: (answer: SignInAnswer) => void
  onSubmitError: (error: ErrorEntry) => void
}

/**
 * A function rather than a constant, since the phone check depends on the loaded formats and the
 * user's locale. The names are trimmed before they are required, so two spaces count as no name.
 * The phone number has no `required` and may be left out.
 */
const registrationSchema = (isPhoneNumber: (text?: string) => boolean) =>
  object({
    firstName: string().trim().required('First name is required.'),
    lastName: string().trim().required('Last name is required.'),
    phoneNumber: string().test('phoneNumber', 'Mobile number must be valid.', isPhoneNumber),
    email: reachableEmail('Email must be valid.').required('Email is required.'),
    password: newPassword().trim(),
  })

/** Creates an account with a password. */
export function RegistrationForm({
  children,
  invitation,
  onSubmitSuccess,
  onSubmitError,
}: RegistrationFormProps) {
  // `formats` is missing until the code has loaded.
  const {code: formats} = useLaterPhoneNumberFormats()
  const locale = usePhoneLocale()
  // Accepts an empty number, and any number while the formats are missing, so a slow download does
  // not block the registration. With formats, the text is checked against the region found for the
  // locale. Being created in each render, the check picks up the formats as soon as they are
  // there.
  const isPhoneNumber = (text?: string) =>
    !text || !formats || formats.isPhoneNumber(text, formats.findRegion(locale))
  // The invitation's values are only a start and can be edited by the user. The `next` entries
  // follow the order on the screen: first name, last name, phone, address, password, which then
  // submits.
  const form = useRequestForm({
    initialValues: {
      firstName: '',
      lastName: '',
      phoneNumber: invitation.phoneNumber ?? '',
      email: invitation.email ?? '',
      password: '',
    },
    schema: registrationSchema(isPhoneNumber),
    fields: {
      firstName: {next: 'lastName', trim: 'whenLeft', checkedWhenLeft: true},
      lastName: {next: 'phoneNumber', trim: 'whenLeft', checkedWhenLeft: true},
      phoneNumber: {next: 'email'},
      email: {next: 'password', trim: 'always', checkedWhenLeft: true},
      password: {submits: true, trim: 'whenLeft', checkedWhenLeft: true},
    },
    // The invitation's id is added here because it is not one of the form's values.
    toRequest: values =>
      createAccount({...values, invitationShortId: invitation.invitationShortId}),
    onSuccess({data}) {
      // Empties the form before the parent is told, so the password is no longer in it when the
      // parent reacts. The answer is already in `data` and is not affected.
      form.reset()
      onSubmitSuccess(data)
    },
    onError: onSubmitError,
  })
  // Blocks the screen while the account is being created, so the form is not changed or left
  // halfway.
  useBusyOverlay(form.isSubmitting)

  return (
    <>
      <View style={styles.names}>
        <FormField label="First Name" error={form.shownErrorOf('firstName')} style={styles.name}>
          <NameInput name="first" {...form.input('firstName')} />
        </FormField>
        <FormField label="Last Name" error={form.shownErrorOf('lastName')} style={styles.name}>
          <NameInput name="last" {...form.input('lastName')} />
        </FormField>
      </View>
      <FormField label="Phone" error={form.shownErrorOf('phoneNumber')}>
        <PhoneNumberField
          {...form.input('phoneNumber')}
          formats={formats}
          placeholder="Mobile Number"
        />
      </FormField>
      <FormField label="Email" error={form.shownErrorOf('email')}>
        <EmailInput {...form.input('email')} />
      </FormField>
      <FormField label="Password" error={form.shownErrorOf('password')}>
        <PasswordInput {...form.input('password')} placeholder="Create Password" isNew />
      </FormField>
      {children}
      <Button onPress={form.submit} style={styles.button}>
        Create Account
      </Button>
    </>
  )
}

/**
 * `flex: 1` gives both names the same width, with 10 between them.
 */
const styles = StyleSheet.create({
  names: {flexDirection: 'row', gap: 10},
  name: {flex: 1},
  button: {marginTop: 10},
})
