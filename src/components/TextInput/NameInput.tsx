import {TextInput, type TextInputProps} from './TextInput'

const names = {
  first: {placeholder: 'First Name', autoComplete: 'given-name', textContentType: 'givenName'},
  last: {placeholder: 'Last Name', autoComplete: 'family-name', textContentType: 'familyName'},
} as const

interface NameInputProps extends TextInputProps {
  name: keyof typeof names
}

/** An input for a person's first or last name. */
export const NameInput = ({name, ...props}: NameInputProps) => (
  <TextInput
    accessibilityLabel="Text input field"
    accessibilityHint={`Enter ${names[name].placeholder}`}
    autoCorrect={false}
    {...names[name]}
    {...props}
  />
)
