import {
  AsYouType,
  type CountryCode,
  isSupportedCountry,
  parsePhoneNumberFromString,
} from 'libphonenumber-js'

const regionOf = (code: string | undefined): CountryCode | undefined =>
  code && isSupportedCountry(code) ? code : undefined

/** The international form of a number once it is complete; until then the text as it was typed. */
export function formatPhoneNumber(text: string, regionCode: string): string {
  const formatter = new AsYouType(regionOf(regionCode))
  formatter.input(text.replace(/[^\d+]/g, ''))
  const number = formatter.getNumber()
  return number?.isPossible() ? withHyphens(number.formatInternational()) : text
}

/** North American numbers are written with hyphens, which the library makes blanks of. */
const withHyphens = (number: string) => number.replace(/^(\+1 \d{3}) (\d{3}) (\d{4})$/, '$1-$2-$3')

/** For form schemas. Without a region only numbers with their country's code pass. */
export const phoneNumberValidationTest =
  (regionCode: string | undefined) =>
  (value: string | null | undefined): boolean =>
    !value || (parsePhoneNumberFromString(value, regionOf(regionCode))?.isValid() ?? false)
