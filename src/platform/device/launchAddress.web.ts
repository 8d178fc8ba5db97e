import type {DevelopmentParameter} from './operatingSystem.types'

const parameters: readonly DevelopmentParameter[] = [
  'os',
  'tablet',
  'safeArea',
  'appearance',
  'tour',
]
const storageKey = (name: DevelopmentParameter) => `development.${name}`

/** The address that the page was opened with, without what concerns development alone. */
export const launchAddress = new URL(window.location.href)

// A mailed link can open the account, so it must not stay in the browser's history.
if (launchAddress.searchParams.has('token')) window.history.replaceState(null, '', '/')

/** Takes a value out of the address, so that the router never sees it. */
export function takeFromAddress(name: string): string | null {
  const value = launchAddress.searchParams.get(name)
  if (value !== null) launchAddress.searchParams.delete(name)
  return value
}

// The parameters hold as long as the tab is open: the addresses of later pages do not carry them.
for (const name of parameters) {
  const value = takeFromAddress(name)
  if (value !== null) sessionStorage.setItem(storageKey(name), value)
}

export const developmentParameter = (name: DevelopmentParameter): string | null =>
  sessionStorage.getItem(storageKey(name)) || null
