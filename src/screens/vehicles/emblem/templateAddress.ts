/** The address of an emblem's template, which is requested with the user's token. Null if the path, which the
 * service sends, leads to another server: that must not get the token. Phones may find another server in the same text,
 * so they are given the address as it was read here. */
export function templateAddress(
  serviceUrl: string,
  templateUrl: string | undefined,
  query: Record<string, number>,
): string | null {
  if (!templateUrl) return null
  const address = readAddress(`${serviceUrl}${templateUrl}`)
  if (!address || address.origin !== readAddress(serviceUrl)?.origin) return null
  for (const [name, value] of Object.entries(query)) address.searchParams.set(name, `${value}`)
  return address.href
}

function readAddress(text: string) {
  try {
    return new URL(text)
  } catch {
    return null
  }
}
