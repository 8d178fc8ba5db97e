import {useContext} from 'react'
import type {TopBarButton} from '@/navigation/host/host.types'
import {
  HostedInstanceContext,
  useIsStillShown,
  useTopBarButtonPress,
} from '@/navigation/host/hostedInstance'
import {screenHost} from '@/navigation/host/screenHost'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

/** The button that closes a modal in which there is nothing to lose. */
export const closeButton = (id: string): TopBarButton => ({
  id,
  icon: 'close',
  accessibilityLabel: 'Close',
})

/** Has the button close the modal that holds the enclosing screen. Answers with the way to do the same, which does
 * nothing once that has gone. */
export function useCloseButton(id: string) {
  const {componentId} = useContext(HostedInstanceContext)
  const isStillShown = useIsStillShown()
  const close = useLatestCallback(() => {
    if (isStillShown()) void screenHost.dismissModal(componentId)
  })
  useTopBarButtonPress(id, close)
  return close
}
