import Intercom, {IntercomContent, Space} from '@intercom/intercom-react-native'

import {buildConfig} from '../buildConfig/buildConfig'
import type {Messenger} from './messenger.types'

// Without its key the messenger's native half does not know the application, and every call fails.
const isConfigured = Boolean(buildConfig.INTERCOM_APP_ID)

async function run(operation: () => Promise<boolean>) {
  if (isConfigured) await operation()
}

export const messenger: Messenger = {
  logIn: user => run(() => Intercom.loginUserWithUserAttributes(user)),
  updateUser: user => run(() => Intercom.updateUser(user)),
  logOut: () => run(() => Intercom.logout()),
  open: () => run(() => Intercom.present()),
  openComposer: message => run(() => Intercom.presentMessageComposer(message)),
  openHelpCenter: () => run(() => Intercom.presentSpace(Space.helpCenter)),
  openArticle: id => run(() => Intercom.presentContent(IntercomContent.articleWithArticleId(id))),
  openCollection: id =>
    run(() => Intercom.presentContent(IntercomContent.helpCenterCollectionsWithIds([id]))),
  hideInAppMessages: () => run(() => Intercom.setInAppMessageVisibility('GONE')),
}
