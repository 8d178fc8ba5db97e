import {AnimatedCheckedValueProvider} from '@/components/AnimatedCheckedValue/AnimatedCheckedValueProvider'

import {createWrapper} from './createWrapper'

/** For a screen with radio buttons of which one is chosen. */
export const withAnimatedCheckedValue = createWrapper(
  'AnimatedCheckedValueContainer',
  ({children}) => <AnimatedCheckedValueProvider>{children}</AnimatedCheckedValueProvider>,
)
