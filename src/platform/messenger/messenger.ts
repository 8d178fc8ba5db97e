/*
 * Passes the calls of the support messenger to Intercom through one of two guards. Calls that open
 * nothing go through run, which does nothing in a build without the key; calls that open something
 * go through show, which tells the user instead. Both wait for Intercom and drop its boolean, but
 * a rejection still reaches the caller.
 */
import Intercom, {IntercomContent, Space} from '@intercom/intercom-react-native'

import {buildConfig} from '../buildConfig/buildConfig'
import {showAlert} from '../dialogs/dialogs'
import type {Messenger} from './messenger.types'

// Without its key the messenger's native half does not know the application, and every call fails.
const isConfigured = Boolean(buildConfig.INTERCOM_APP_ID)

/**
 * The operation comes as a function, so that Intercom is not called before the key has been
 * checked.
 */
async function run(operation: () => Promise<boolean>) {
  if (isConfigured) await operation()
}

/** For what the user asks for. */
async function show(operation: () => Promise<boolean>) {
  if (isConfigured) await operation()
  else
    showAlert('Support Not Available', 'This version of Quorvel is not connected to our support.')
}

export const messenger: Messenger = {
  logIn: user => run(() => Intercom.loginUserWithUserAttributes(user)),
  updateUser: user => run(() => Intercom.updateUser(user)),
  logOut: () => run(() => Intercom.logout()),
  open: () => show(() => Intercom.present()),
  openComposer: message => show(() => Intercom.presentMessageComposer(message)),
  openHelpCenter: () => show(() => Intercom.presentSpace(Space.helpCenter)),
  openArticle: id => show(() => Intercom.presentContent(IntercomContent.articleWithArticleId(id))),
  // Intercom takes a list of collections here, so the single id is wrapped in one.
  openCollection: id =>
    show(() => Intercom.presentContent(IntercomContent.helpCenterCollectionsWithIds([id]))),
  hideInAppMessages: () => run(() => Intercom.setInAppMessageVisibility('GONE')),
}
