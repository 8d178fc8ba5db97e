import {useContext} from 'react'
import type {TopBarButton} from '@/navigation/host/host.types'
import {
  HostedInstanceContext,
  useIsStillShown,
  useTopBarButtonPress,
} from '@/navigation/host/hostedInstance'
import {screenHost} from '@/navigation/host/screenHost'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

/** The button that closes a modal without unsaved changes. */
export const closeButton = (id: string): TopBarButton => ({
  id,
  icon: 'close',
  accessibilityLabel: 'Close',
})

/** Makes the button close the enclosing modal. Returns a function that does the same, and nothing once the
 * modal is closed. */
export function useCloseButton(id: string) {
  const {componentId} = useContext(HostedInstanceContext)
  const isStillShown = useIsStillShown()
  const close = useLatestCallback(() => {
    if (isStillShown()) void screenHost.dismissModal(componentId)
  })
  useTopBarButtonPress(id, close)
  return close
}
