import {NavigationOptionsContext, noOptions} from '@/navigation/context/useNavigationOptions'
import {createWrapper} from '@/navigation/wrappers/createWrapper'

export const withNavigationOptions = createWrapper(
  'NavigationOptionsContainer',
  ({children, component}) => {
    const options = component.navigationOptions ?? noOptions
    if (typeof options === 'function') {
      throw new Error(
        'We currently do not support screen options as functions. Consider passing your dynamic options when running your navigation command',
      )
    }
    return <NavigationOptionsContext value={options}>{children}</NavigationOptionsContext>
  },
)
