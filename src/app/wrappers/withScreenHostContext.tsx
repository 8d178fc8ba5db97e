import {createElement} from 'react'

import {HostComponentIdContext} from '@/navigation/context/useHostComponentId'
import {applyCompositionDisplayName, type Wrapper} from '@/navigation/wrappers/createWrapper'

/** Provides the id under which the host created the component. */
export const withScreenHostContext: Wrapper = component => {
  const element = createElement(component)
  return applyCompositionDisplayName(
    'ScreenHostContainer',
    ({componentId}) => (
      <HostComponentIdContext value={componentId}>{element}</HostComponentIdContext>
    ),
    component,
  )
}
