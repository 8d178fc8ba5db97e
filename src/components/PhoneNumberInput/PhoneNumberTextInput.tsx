import {TextInput, type TextInputProps} from '@/components/TextInput/TextInput'

import {formatPhoneNumber} from './phoneNumber'

interface PhoneNumberTextInputProps extends TextInputProps {
  /** Where a number without a country's code belongs. */
  regionCode?: string
}

/** Writes a phone number in its international form. */
export const PhoneNumberTextInput = ({
  onChangeText,
  regionCode = 'US',
  ...props
}: PhoneNumberTextInputProps) => (
  <TextInput
    autoCapitalize="none"
    autoComplete="tel"
    autoCorrect={false}
    keyboardType="phone-pad"
    submitBehavior="submit"
    textContentType="telephoneNumber"
    {...props}
    onChangeText={text => onChangeText?.(formatPhoneNumber(text, regionCode))}
  />
)
