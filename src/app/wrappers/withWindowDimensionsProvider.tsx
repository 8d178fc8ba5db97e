import {WindowDimensionsProvider} from '@/components/Window/WindowDimensionsProvider'
import {createWrapper} from '@/navigation/wrappers/createWrapper'

export const withWindowDimensionsProvider = createWrapper(
  'WindowDimensionsProviderContainer',
  WindowDimensionsProvider,
)
