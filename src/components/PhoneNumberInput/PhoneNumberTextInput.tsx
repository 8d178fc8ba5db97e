import {TextInput, type TextInputProps} from '@/components/TextInput/TextInput'

import {formatPhoneNumber} from './phoneNumber'
import {usePhoneRegion} from './usePhoneRegion'

/** An input for a phone number, which it formats internationally. */
export function PhoneNumberTextInput({onChangeText, value, ...props}: TextInputProps) {
  const region = usePhoneRegion()
  return (
    <TextInput
      autoCapitalize="none"
      autoComplete="tel"
      autoCorrect={false}
      keyboardType="phone-pad"
      submitBehavior="submit"
      textContentType="telephoneNumber"
      {...props}
      // The stored number may consist of digits only.
      value={value && formatPhoneNumber(value, region)}
      onChangeText={text => onChangeText?.(formatPhoneNumber(text, region))}
    />
  )
}
