import {
  AsYouType,
  type CountryCode,
  getCountryCallingCode,
  isSupportedCountry,
  parsePhoneNumberFromString,
} from 'libphonenumber-js'

/** Where a number without a country's code belongs: to India for the locale "en-IN". */
export function findRegion(locale = ''): CountryCode {
  const region = locale.slice(-2).toUpperCase()
  if (!isSupportedCountry(region)) return 'US'
  // On the islands that share the code, the first seven digits would already count as a whole number.
  return getCountryCallingCode(region) === '1' ? 'US' : region
}

/** The international form of a number once it is complete; until then the text as it was typed. */
export function formatPhoneNumber(text: string, region: CountryCode): string {
  const formatter = new AsYouType(region)
  formatter.input(text.replace(/[^\d+]/g, ''))
  const number = formatter.getNumber()
  return number?.isPossible() ? withHyphens(number.formatInternational()) : text
}

/** North American numbers are written with hyphens, which the library makes blanks of. */
const withHyphens = (number: string) => number.replace(/^(\+1 \d{3}) (\d{3}) (\d{4})$/, '$1-$2-$3')

export const isPhoneNumber = (text: string, region: CountryCode): boolean =>
  parsePhoneNumberFromString(text, region)?.isValid() ?? false
