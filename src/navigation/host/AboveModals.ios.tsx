import {FullWindowOverlay} from 'react-native-screens'

import type {AboveModalsProps} from './AboveModals.types'

/** A modal lies above the application's own window content. VoiceOver finds nothing below this window, unless it
 * is told to. */
export const AboveModals = ({isBlocking, children}: AboveModalsProps) => (
  <FullWindowOverlay unstable_accessibilityContainerViewIsModal={isBlocking}>
    {children}
  </FullWindowOverlay>
)
