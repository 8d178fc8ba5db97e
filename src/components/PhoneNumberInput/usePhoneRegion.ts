import {findRegion, isPhoneNumber} from './phoneNumber'
import {usePhoneLocale} from './usePhoneLocale'

/** The region in which the user writes phone numbers. */
export const usePhoneRegion = () => findRegion(usePhoneLocale())

export type PhoneNumberTest = ReturnType<typeof usePhoneNumberTest>

/** Returns the validation of a phone number for the schema of a form. An empty number is valid. */
export function usePhoneNumberTest() {
  const region = usePhoneRegion()
  return (text: string | null | undefined) => !text || isPhoneNumber(text, region)
}
