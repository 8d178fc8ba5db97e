import {useMemo, useSyncExternalStore} from 'react'

import {appearance} from '@/platform/appearance/appearance'

import type {ScreenOptions} from './host.types'
import {useHostState} from './hostState'
import type {Instance, Stack} from './model'
import {mergeOptions} from './options'
import {staticOptions} from './registeredComponents'

/** The nearer to the screen an option is set, the more it counts. */
export const effectiveOptions = (
  defaults: ScreenOptions,
  stack: Stack,
  {name, options}: Instance,
): ScreenOptions => mergeOptions(defaults, stack.options, staticOptions(name), options)

export function useEffectiveOptions(stack: Stack, screen: Instance): ScreenOptions {
  const defaults = useHostState(({defaultOptions}) => defaultOptions)
  return useMemo(() => effectiveOptions(defaults, stack, screen), [defaults, stack.options, screen])
}

/** An overlay lies over the application, so the defaults of screens would hide what is below. */
export const overlayOptions = ({name, options}: Instance): ScreenOptions =>
  mergeOptions(staticOptions(name), options)

export const useColorScheme = () => useSyncExternalStore(appearance.onChange, appearance.current)
