import {createElement} from 'react'

import {HostComponentIdContext} from '@/navigation/context/useHostComponentId'
import {useIsStillShown} from '@/navigation/host/hostedInstance'
import {applyCompositionDisplayName, type Wrapper} from '@/navigation/wrappers/createWrapper'
import {IsOpenContext} from '@/state/requests/useRequest'

/** Provides the id under which the host created the component, and whether it is still open. */
export const withScreenHostContext: Wrapper = component => {
  const element = createElement(component)
  return applyCompositionDisplayName(
    'ScreenHostContainer',
    ({componentId}) => (
      <HostComponentIdContext value={componentId}>
        <IsOpenContext value={useIsStillShown()}>{element}</IsOpenContext>
      </HostComponentIdContext>
    ),
    component,
  )
}
