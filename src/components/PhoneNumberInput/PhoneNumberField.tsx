import {useState} from 'react'

import {TextInput, type TextInputProps} from '@/components/TextInput/TextInput'

import {usePhoneLocale} from './usePhoneLocale'

/** The formats of all countries. */
type PhoneNumberFormats = typeof import('./phoneNumber')

interface PhoneNumberFieldProps extends TextInputProps {
  /** Until they are there, a number stays as it is typed. */
  formats: PhoneNumberFormats | undefined
}

/** An input for a phone number, which it formats internationally. */
export function PhoneNumberField({
  formats,
  onChangeText,
  value = '',
  ...props
}: PhoneNumberFieldProps) {
  const locale = usePhoneLocale()
  const [before] = useState(value)
  const format = (text: string) =>
    formats ? formats.formatPhoneNumber(text, formats.findRegion(locale)) : text
  const change = (text: string) => {
    const number = format(text)
    const isAsBefore = before && number === format(before)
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
      value={value && format(value)}
      onChangeText={change}
    />
  )
}
