const COUNTRIES = ['canada', 'usa', 'mexico']

/** The address without the country at its end, for places where space is short. */
export function trimCountry(address = '') {
  const parts = address.split(',')
  const isCountry = COUNTRIES.includes(parts.at(-1)?.trim().toLowerCase() ?? '')
  return (isCountry ? parts.slice(0, -1) : parts).join(',')
}
