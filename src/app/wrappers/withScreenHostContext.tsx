import {createElement} from 'react'

import {HostComponentIdContext} from '@/navigation/context/useHostComponentId'
import {applyCompositionDisplayName, type Wrapper} from '@/navigation/wrappers/createWrapper'

/** Tells everything inside under which id the host created it. */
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
