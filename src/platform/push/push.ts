import {getApps} from '@react-native-firebase/app'
import {
  deleteToken,
  getInitialNotification,
  getMessaging,
  getToken,
  onMessage,
  onNotificationOpenedApp,
  onTokenRefresh,
} from '@react-native-firebase/messaging'
import {PermissionsAndroid, Platform} from 'react-native'
import notifications, {AndroidImportance, AuthorizationStatus} from 'react-native-notify-kit'

import type {Push, PushPermission} from './push.types'

// A build without the service's files is not registered there, and every call would fail.
const messaging = getApps().length > 0 ? getMessaging() : null
const nothingToEnd = () => {}

// Without this, the library does not report on iOS which notification the user opened.
void notifications.setNotificationConfig({ios: {handleRemoteNotifications: false}})

const permissions: Record<AuthorizationStatus, PushPermission> = {
  [AuthorizationStatus.NOT_DETERMINED]: 'notDetermined',
  [AuthorizationStatus.DENIED]: 'denied',
  [AuthorizationStatus.AUTHORIZED]: 'authorized',
  [AuthorizationStatus.PROVISIONAL]: 'provisional',
}

export const push: Push = {
  async readPermission() {
    if (!messaging) return 'denied'
    return permissions[(await notifications.getNotificationSettings()).authorizationStatus]
  },
  async requestPermission() {
    if (!messaging) return 'denied'
    return permissions[(await notifications.requestPermission()).authorizationStatus]
  },
  async requestSystemPermission() {
    if (!messaging || Platform.OS !== 'android' || Platform.Version < 33) return false
    const answer = await PermissionsAndroid.request(
      PermissionsAndroid.PERMISSIONS.POST_NOTIFICATIONS!,
    )
    return answer === 'granted'
  },
  async readToken() {
    if (!messaging) throw new Error('This build has no push service')
    return getToken(messaging)
  },
  async deleteToken() {
    if (messaging) await deleteToken(messaging)
  },
  onTokenRefresh: listener => (messaging ? onTokenRefresh(messaging, listener) : nothingToEnd),
  onMessage: listener => (messaging ? onMessage(messaging, listener) : nothingToEnd),
  onOpened: listener => (messaging ? onNotificationOpenedApp(messaging, listener) : nothingToEnd),
  readInitialMessage: async () => messaging && getInitialNotification(messaging),
  async hasChannel(id) {
    return Platform.OS === 'android' && notifications.isChannelCreated(id)
  },
  async createChannel({importance, ...channel}) {
    await notifications.createChannel({
      ...channel,
      importance: importance === 'high' ? AndroidImportance.HIGH : AndroidImportance.DEFAULT,
    })
  },
  clearShown: () => notifications.cancelDisplayedNotifications(),
  showCount: count => notifications.setBadgeCount(count),
}
