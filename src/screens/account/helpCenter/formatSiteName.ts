/** The name of the website at an address: "Quorvel.example" for "https://www.quorvel.example". */
export function formatSiteName(address: string): string {
  const host = address.replace(/^[a-z]+:\/\/(www\.)?/i, '').replace(/[:/?#].*$/, '')
  return host.charAt(0).toUpperCase() + host.slice(1)
}
