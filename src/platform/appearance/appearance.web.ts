import {developmentParameter} from '../device/operatingSystem'
import type {Appearance, ColorScheme} from './appearance.types'

const systemIsDark = window.matchMedia('(prefers-color-scheme: dark)')
const listeners = new Set<(scheme: ColorScheme) => void>()
let overriding: ColorScheme | null = null
let reported = current()

function current(): ColorScheme {
  if (overriding) return overriding
  const asked = developmentParameter('appearance')
  if (asked === 'dark' || asked === 'light') return asked
  return systemIsDark.matches ? 'dark' : 'light'
}

function report() {
  const scheme = current()
  if (scheme === reported) return
  reported = scheme
  for (const listener of listeners) listener(scheme)
}

systemIsDark.addEventListener('change', report)

export const appearance: Appearance = {
  current,
  onChange(listener) {
    listeners.add(listener)
    return () => listeners.delete(listener)
  },
  override(scheme) {
    overriding = scheme
    report()
  },
}
