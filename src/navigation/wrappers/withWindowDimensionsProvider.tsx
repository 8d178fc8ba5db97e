/*
 * Puts WindowDimensionsProvider around a component, with the provider itself serving as the
 * surroundings.
 */
import {WindowDimensionsProvider} from '@/components/Window/WindowDimensionsProvider'

import {createWrapper} from './createWrapper'

export const withWindowDimensionsProvider = createWrapper(
  'WindowDimensionsProviderContainer',
  WindowDimensionsProvider,
)
