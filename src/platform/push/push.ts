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

import {openings} from '../openings/openings'
import type {Push, PushMessage, PushPermission} from './push.types'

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

const isOld = ({messageId}: PushMessage) => openings.isOld(`notification ${messageId}`)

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
  onOpened(listener) {
    if (!messaging) return nothingToEnd
    return onNotificationOpenedApp(messaging, message => {
      // The phone keeps it for whoever asks for the notification that started the application.
      void isOld(message)
      listener(message)
    })
  },
  async readInitialMessage() {
    const message = messaging && (await getInitialNotification(messaging))
    return message && !(await isOld(message)) ? message : null
  },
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
