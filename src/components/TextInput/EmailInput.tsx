import {TextInput, type TextInputProps} from './TextInput'

export const EmailInput = (props: TextInputProps) => (
  <TextInput
    accessibilityLabel="Text input field"
    accessibilityHint="Enter email address"
    placeholder="Email"
    keyboardType="email-address"
    autoCapitalize="none"
    autoComplete="email"
    autoCorrect={false}
    textContentType="emailAddress"
    {...props}
  />
)
