import {useState} from 'react'

import {TextInput, type TextInputProps} from '@/components/TextInput/TextInput'

import {formatPhoneNumber} from './phoneNumber'
import {usePhoneRegion} from './usePhoneRegion'

/** An input for a phone number, which it formats internationally. */
export function PhoneNumberTextInput({onChangeText, value, ...props}: TextInputProps) {
  const region = usePhoneRegion()
  const [before] = useState(value)
  const change = (text: string) => {
    const number = formatPhoneNumber(text, region)
    const isAsBefore = before && number === formatPhoneNumber(before, region)
    // The stored number may be written in another way, and is no change when it is typed again.
    onChangeText?.(isAsBefore ? before : number)
  }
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
      onChangeText={change}
    />
  )
}
