import {messenger} from '@/platform/messenger/messenger'

import {createAction} from '../requests/actions'

// Creating one of these actions opens the messenger; dispatching it lets a failure be reported.

export const DISPLAY_MESSENGER = 'intercom/DISPLAY_MESSENGER'
export const displayMessenger = createAction(DISPLAY_MESSENGER, () => ({promise: messenger.open()}))

export const DISPLAY_MESSAGE_COMPOSER = 'intercom/DISPLAY_MESSAGE_COMPOSER'
export const displayMessageComposer = createAction(DISPLAY_MESSAGE_COMPOSER, () => ({
  promise: messenger.openComposer(),
}))

export const DISPLAY_MESSAGE_COMPOSER_WITH_INITIAL_MESSAGE =
  'intercom/DISPLAY_MESSAGE_COMPOSER_WITH_INITIAL_MESSAGE'
export const displayMessageComposerWithInitialMessage = createAction(
  DISPLAY_MESSAGE_COMPOSER_WITH_INITIAL_MESSAGE,
  (message: string) => ({promise: messenger.openComposer(message)}),
)

export const DISPLAY_HELP_CENTER = 'intercom/DISPLAY_HELP_CENTER'
/** Opens the help articles. */
export const displayHelpCenter = createAction(DISPLAY_HELP_CENTER, () => ({
  promise: messenger.openHelpCenter(),
}))
