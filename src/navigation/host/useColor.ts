/*
 * Resolves colours that may differ between light and dark, and redraws the calling component when
 * the appearance changes.
 */
import {useSyncExternalStore} from 'react'

import {appearance} from '@/platform/appearance/appearance'

import type {AppearanceColor} from './host.types'

/**
 * Light also serves when no appearance is reported.
 */
export const useColorScheme = () =>
  useSyncExternalStore(appearance.onChange, appearance.current) ?? 'light'

/** Picks the colour for the phone's present appearance. */
export function useColor() {
  const scheme = useColorScheme()
  return (color: AppearanceColor | undefined) => (typeof color === 'object' ? color[scheme] : color)
}
