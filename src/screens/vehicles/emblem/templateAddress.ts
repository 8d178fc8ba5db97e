/** The address of an emblem's template, which is requested with the user's token. Null if the path, which the
 * service sends, leads to another server: that must not get the token. */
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
