import {useClose} from '@/navigation/commands/useClose'
import type {TopBarButton} from '@/navigation/host/host.types'
import {useTopBarButtonPress} from '@/navigation/host/hostedInstance'

/** The button that closes a modal without unsaved changes. */
export const closeButton = (id: string): TopBarButton => ({
  id,
  icon: 'close',
  accessibilityLabel: 'Close',
})

/** Makes the button close the enclosing modal. Returns a function that does the same. */
export function useCloseButton(id: string) {
  const close = useClose('modal')
  useTopBarButtonPress(id, close)
  return close
}
