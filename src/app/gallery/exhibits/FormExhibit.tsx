import {useState} from 'react'
import {View} from 'react-native'
import {object, string} from 'yup'

import {Button} from '@/components/Button/Button'
import {FormErrorText} from '@/components/Form/FormErrorText'
import {useForm} from '@/components/Form/useForm'
import {Text} from '@/components/Text/Text'
import {PasswordInput} from '@/components/TextInput/PasswordInput'
import {TextInput} from '@/components/TextInput/TextInput'

const schema = object({
  email: string().email('Email must be valid.').required('Email is required.'),
  password: string().required('Password is required.'),
})

export function FormExhibit() {
  const [submitted, setSubmitted] = useState('')
  const form = useForm({
    initialValues: {email: '', password: ''},
    schema,
    fields: {
      email: {next: 'password', trim: 'always', checkedWhenLeft: true},
      password: {submits: true},
    },
    onSubmit({email}) {
      setSubmitted(email)
      form.reset({email, password: ''})
    },
  })
  return (
    <View style={{gap: 8}}>
      <TextInput
        {...form.input('email')}
        placeholder="Email"
        accessibilityHint="Enter email address"
        autoComplete="email"
        keyboardType="email-address"
      />
      <FormErrorText>{form.shownErrorOf('email')}</FormErrorText>
      <PasswordInput {...form.input('password')} placeholder="Password" />
      <FormErrorText>{form.shownErrorOf('password')}</FormErrorText>
      <Button onPress={form.submit}>Sign In</Button>
      <Text>
        {form.submitState} {submitted && `after signing in as ${submitted}`}
      </Text>
    </View>
  )
}
