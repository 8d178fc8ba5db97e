import {once} from 'es-toolkit'
import {eventChannel, type SagaIterator} from 'redux-saga'
import {call, put, select, takeEvery, takeLatest} from 'redux-saga/effects'

import {Logger} from '@/platform/logger/Logger'
import {nullIfItFails} from '@/platform/logger/nullIfItFails'
import {push} from '@/platform/push/push'
import type {NotificationChannel, PushMessage, PushPermission} from '@/platform/push/push.types'

import firebase from '../../../firebase.json'
import {fetchAlerts} from '../alerts/actions'
import {REHYDRATED} from '../persistence/actions'
import {selectIsPhoneOfUser} from '../pushNotificationToken/selectors'
import type {RootState} from '../rootReducer'
import {fetchUnviewedMessagesCount} from '../vehicles/actions'
import {
  messageReceived,
  opened,
  type PushMessageData,
  REQUEST_PERMISSION,
  requestPermissionSuccess,
} from './actions'

export function* firebaseMessagingSagas(): SagaIterator<void> {
  yield takeLatest(REHYDRATED, listen)
  yield takeLatest(REQUEST_PERMISSION, answerPermission, createPermissionRequest())
}

function* listen(): SagaIterator<void> {
  yield takeEvery(eventChannel(push.onMessage), receive)
  yield takeEvery(eventChannel(push.onOpened), function* (message: PushMessage) {
    yield put(opened(toData(message)))
  })
}

/** Open screens learn of the message too. */
function* receive(message: PushMessage): SagaIterator<void> {
  const isPhoneOfUser: boolean = yield select(selectIsPhoneOfUser)
  if (!isPhoneOfUser) return
  const data = toData(message)
  yield put(messageReceived(data))
  const {vehicleId} = data
  if (!vehicleId) return
  yield put(fetchUnviewedMessagesCount({vehicleId}))
  const areListed: boolean = yield select(({alerts}: RootState) => vehicleId in alerts.data)
  if (areListed) yield put(fetchAlerts({vehicleId}))
}

function toData({notification = {}, data = {}}: PushMessage): PushMessageData {
  const text = (key: string) => (typeof data[key] === 'string' ? data[key] : undefined)
  return {
    title: notification.title,
    body: notification.body,
    href: text('href'),
    id: text('pennacoveMessageId'),
    vehicleId: text('vehicleId'),
    intercom: data.intercom,
  }
}

function* answerPermission(request: () => Promise<PushPermission>): SagaIterator<void> {
  const permission: PushPermission | null = yield call(nullIfItFails, request)
  if (permission) yield put(requestPermissionSuccess(permission))
}

function createPermissionRequest() {
  // Otherwise the system would ask a second time right after the user has refused.
  const requestSystemPermission = once(() => nullIfItFails(push.requestSystemPermission))
  return async (): Promise<PushPermission> => {
    const known = await push.readPermission()
    const permission = known === 'notDetermined' ? await push.requestPermission() : known
    return (await requestSystemPermission()) ? 'authorized' : permission
  }
}

const channel: NotificationChannel = {
  // The build reads it there too, for messages that name no channel.
  id: firebase['react-native'].messaging_android_notification_channel_id,
  name: 'Alerts',
  description: 'Alerts configured using Drive Settings.',
  sound: 'quorvel',
  importance: 'high',
  vibration: true,
}

/** Creates Android's notification channels. Once they exist, only the user can change their settings. */
export function* androidNotificationChannelsSagas(): SagaIterator<void> {
  yield takeLatest(REHYDRATED, createChannelOnce)
}

async function createChannelOnce() {
  try {
    if (!(await push.hasChannel(channel.id))) await push.createChannel(channel)
  } catch (failure) {
    const reason = failure instanceof Error ? failure.message : String(failure)
    Logger.error(new Error(`Notification channel '${channel.id}' could not be created: ${reason}`))
  }
}
