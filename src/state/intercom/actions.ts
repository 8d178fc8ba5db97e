import {isIOS} from '@/platform/device/operatingSystem'
import {messenger} from '@/platform/messenger/messenger'

import {createAction} from '../requests/actions'
import {getCodeBundleId} from '../requests/codeBundleId'

// Creating one of these actions already calls the messenger; dispatching it makes sure that a failure is
// reported.

/** The user who writes to the support team. */
export interface SupportedUser {
  userId?: string
  email?: string
  fullName?: string
  phoneNumber?: string
}

/** Resolves when the user is logged in to the messenger, which forgets all data set before. */
let registration: Promise<void> = Promise.resolve()

const register = async (userId: string) => {
  if (isIOS()) return messenger.logIn({userId})
  // Android's messenger keeps the previous user until he is logged out.
  await messenger.logOut()
  return messenger.logIn({userId, email: ''})
}

export const REGISTER_IDENTIFIED_USER = 'intercom/REGISTER_IDENTIFIED_USER'
export const registerIdentifiedUser = createAction(
  REGISTER_IDENTIFIED_USER,
  ({userId}: {userId: string}) => {
    registration = register(userId)
    return {promise: registration}
  },
)

async function updateMessengerUser({userId, email, fullName, phoneNumber}: SupportedUser) {
  const codeBundleId = await getCodeBundleId()
  await registration.catch(() => {})
  await messenger.updateUser({
    userId,
    email,
    name: fullName,
    phone: phoneNumber,
    customAttributes: {codeBundleId},
  })
}

export const UPDATE_USER = 'intercom/UPDATE_USER'
export const updateUser = createAction(UPDATE_USER, (user: SupportedUser) => ({
  promise: updateMessengerUser(user),
}))

export const LOGOUT = 'intercom/LOGOUT'
export const logout = createAction(LOGOUT, () => ({promise: messenger.logOut()}))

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
