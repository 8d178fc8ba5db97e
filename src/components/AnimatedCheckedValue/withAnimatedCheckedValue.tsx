import {createWrapper} from '@/navigation/wrappers/createWrapper'
import {AnimatedCheckedValueProvider} from './AnimatedCheckedValueProvider'

/** For a screen with radio buttons of which one is chosen. */
export const withAnimatedCheckedValue = createWrapper(
  'AnimatedCheckedValueContainer',
  ({children}) => <AnimatedCheckedValueProvider>{children}</AnimatedCheckedValueProvider>,
)
