import {createWrapper} from '@/navigation/wrappers/createWrapper'

import {AnimatedCheckedValueProvider} from './AnimatedCheckedValueProvider'

/** For a screen with a group of radio buttons. */
export const withAnimatedCheckedValue = createWrapper(
  'AnimatedCheckedValueContainer',
  ({children}) => <AnimatedCheckedValueProvider>{children}</AnimatedCheckedValueProvider>,
)
