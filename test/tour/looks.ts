import {parseArgs} from 'node:util'

import {sizes, type WindowSize} from '../browser/session'
import type {System} from '../phone/Phone'

/** One way to look at every stop. */
export interface Look {
  on: 'browser' | System
  theme: 'light' | 'dark'
  /** The kind of device, or its exact size. */
  window: keyof typeof sizes | WindowSize
}

const several = {type: 'string' as const, multiple: true as const, default: new Array<string>()}

/** What the pictures are to show, as the command line says. */
export function readOptions() {
  const {values, positionals} = parseArgs({
    allowPositionals: true,
    options: {
      ...{area: several, on: several, theme: several, press: several, empty: several},
      text: {type: 'string', default: '1'},
      size: {type: 'string'},
      keyboard: {type: 'boolean', default: false},
      fail: {type: 'boolean', default: false},
    },
  })
  return {...values, names: positionals}
}
export type Options = ReturnType<typeof readOptions>

const everyLook: readonly Look[] = (['light', 'dark'] as const).flatMap(theme => [
  {on: 'browser', theme, window: 'phone'} as const,
  {on: 'ios', theme, window: 'phone'} as const,
  {on: 'android', theme, window: 'phone'} as const,
  {on: 'browser', theme, window: 'tablet'} as const,
])

export function chooseLooks({on, size, theme}: Options): readonly Look[] {
  const [width, height] = (size ?? '').split('x').map(Number)
  const chosen = everyLook.filter(
    look =>
      (on.length === 0 || on.includes(look.on)) &&
      (theme.length === 0 || theme.includes(look.theme)),
  )
  if (chosen.length === 0) throw new Error('There are browser, ios and android, light and dark.')
  if (!width || !height) return chosen
  return chosen.flatMap(look => (look.window === 'phone' ? {...look, window: {width, height}} : []))
}

export const sizeOf = ({window}: Look) => (typeof window === 'string' ? sizes[window] : window)
export const isTablet = (look: Look) => Math.min(sizeOf(look).width, sizeOf(look).height) >= 600
