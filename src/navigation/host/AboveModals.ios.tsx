import {FullWindowOverlay} from 'react-native-screens'

import type {AboveModalsProps} from './AboveModals.types'

/** Modals lie above the application's own window, so this needs a window above them. It stays below modals that open later:
 * so each overlay has its own. VoiceOver reads nothing beside that window, unless it is told to. */
export const AboveModals = ({isBlocking, children}: AboveModalsProps) => (
  <FullWindowOverlay unstable_accessibilityContainerViewIsModal={isBlocking}>
    {children}
  </FullWindowOverlay>
)
