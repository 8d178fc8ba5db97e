import type {TopBarButton} from '@/navigation/host/host.types'

/** Closes a modal without unsaved changes. */
export const closeButton = (id: string): TopBarButton => ({
  id,
  icon: 'close',
  accessibilityLabel: 'Close',
  closesModal: true,
})
