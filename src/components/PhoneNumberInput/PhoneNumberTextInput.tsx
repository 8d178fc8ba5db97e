import {TextInput, type TextInputProps} from '@/components/TextInput/TextInput'

import {formatPhoneNumber} from './phoneNumber'
import {usePhoneRegion} from './usePhoneRegion'

/** Writes a phone number in its international form. */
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
      // What the service has stored may be bare digits.
      value={value && formatPhoneNumber(value, region)}
      onChangeText={text => onChangeText?.(formatPhoneNumber(text, region))}
    />
  )
}
