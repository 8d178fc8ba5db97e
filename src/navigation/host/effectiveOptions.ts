import {useMemo} from 'react'

import type {ScreenOptions} from './host.types'
import {useHostState} from './hostState'
import type {Instance} from './model'
import {mergeOptions} from './options'
import {staticOptions} from './registeredComponents'

/** Options that are set nearer to the screen win. */
export const effectiveOptions = (
  defaults: ScreenOptions,
  stackOptions: ScreenOptions,
  {name, options}: Instance,
): ScreenOptions => mergeOptions(defaults, stackOptions, staticOptions(name), options)

export function useEffectiveOptions(stackOptions: ScreenOptions, screen: Instance): ScreenOptions {
  const defaults = useHostState(({defaultOptions}) => defaultOptions)
  return useMemo(
    () => effectiveOptions(defaults, stackOptions, screen),
    [defaults, stackOptions, screen],
  )
}

/** The defaults of screens do not apply to overlays: their background would hide what lies below. */
export const overlayOptions = ({name, options}: Instance): ScreenOptions =>
  mergeOptions(staticOptions(name), options)

/** Whether an overlay keeps what lies below it out of reach. */
export const isBlocking = (overlay: Instance): boolean =>
  overlayOptions(overlay).overlay?.interceptTouchOutside !== false
