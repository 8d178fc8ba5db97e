import {
  AsYouType,
  type CountryCode,
  getCountryCallingCode,
  isSupportedCountry,
  parseIncompletePhoneNumber,
  parsePhoneNumberFromString,
} from 'libphonenumber-js'

/** The country of a number without a country code, by the user's locale: India for "en-IN". */
export function findRegion(locale = ''): CountryCode {
  const region = locale.slice(-2).toUpperCase()
  if (!isSupportedCountry(region)) return 'US'
  // For islands that share the code 1, the first seven digits would already count as a complete number.
  return getCountryCallingCode(region) === '1' ? 'US' : region
}

/** Formats a complete number internationally, and returns an incomplete one as it was typed. */
export function formatPhoneNumber(text: string, region: CountryCode): string {
  const formatter = new AsYouType(region)
  formatter.input(parseIncompletePhoneNumber(text))
  const number = formatter.getNumber()
  return number?.isPossible() ? withHyphens(number.formatInternational()) : text
}

/** North American numbers are written with hyphens, but the library inserts blanks. */
const withHyphens = (number: string) => number.replace(/^(\+1 \d{3}) (\d{3}) (\d{4})$/, '$1-$2-$3')

export const isPhoneNumber = (text: string, region: CountryCode): boolean =>
  parsePhoneNumberFromString(text, region)?.isValid() ?? false
