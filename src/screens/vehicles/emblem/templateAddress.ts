/** Where an emblem's template is fetched from, with the user's token. The service tells the path: one that leads
 * to somebody else's server gets no token, and null here. */
export function templateAddress(
  serviceUrl: string,
  templateUrl: string | undefined,
  query: Record<string, number>,
): string | null {
  if (!templateUrl) return null
  const address = `${serviceUrl}${templateUrl}`
  if (!isWithin(serviceUrl, address)) return null
  const parameters = Object.entries(query).map(([name, value]) => `${name}=${value}`)
  return `${address}?${parameters.join('&')}`
}

function isWithin(serviceUrl: string, address: string) {
  try {
    return new URL(address).origin === new URL(serviceUrl).origin
  } catch {
    return false
  }
}
