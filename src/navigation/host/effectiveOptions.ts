import {useMemo} from 'react'

import type {ScreenOptions} from './host.types'
import {useHostState} from './hostState'
import type {Instance} from './model'
import {mergeOptions} from './options'
import {staticOptions} from './registeredComponents'

/** The nearer to the screen an option is set, the more it counts. */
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

/** An overlay lies over the application, so the defaults of screens would hide what is below. */
export const overlayOptions = ({name, options}: Instance): ScreenOptions =>
  mergeOptions(staticOptions(name), options)

/** Whether an overlay keeps what lies below it out of reach. */
export const isBlocking = (overlay: Instance): boolean =>
  overlayOptions(overlay).overlay?.interceptTouchOutside !== false
