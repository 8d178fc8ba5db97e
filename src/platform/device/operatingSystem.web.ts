import type {DevelopmentParameter} from './operatingSystem.types'

const parameters: readonly DevelopmentParameter[] = ['os', 'tablet', 'safeArea', 'appearance']
const storageKey = (name: DevelopmentParameter) => `development.${name}`

// The router changes the address later on: what it asks for first holds as long as the tab is open.
const asked = new URLSearchParams(window.location.search)
for (const name of parameters) {
  const value = asked.get(name)
  if (value !== null) sessionStorage.setItem(storageKey(name), value)
}

export const developmentParameter = (name: DevelopmentParameter): string | null =>
  sessionStorage.getItem(storageKey(name)) || null

/** A browser is neither system. It counts as Android unless the address says `os=ios`. */
export const isIOS = () => developmentParameter('os') === 'ios'
export const isAndroid = () => !isIOS()
