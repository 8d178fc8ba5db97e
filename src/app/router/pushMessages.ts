import type {SagaIterator} from 'redux-saga'
import {takeEvery} from 'redux-saga/effects'

import {appState} from '@/platform/appState/appState'
import {isAndroid} from '@/platform/device/operatingSystem'
import {showAlert} from '@/platform/dialogs/dialogs'
import {markViewedWithRelatedBanner} from '@/state/alerts/actions'
import {selectIsSignedIn} from '@/state/authorization/selectors'
import {
  MESSAGE_RECEIVED,
  type messageReceived,
  OPENED,
  type opened,
  type PushMessageData,
} from '@/state/firebaseMessaging/actions'
import {displayMessenger} from '@/state/intercom/actions'
import {getStore} from '@/state/store'

import {followLink} from './followLink'

export function* watchPushMessages(): SagaIterator<void> {
  yield takeEvery(MESSAGE_RECEIVED, offerToFollow)
  yield takeEvery(OPENED, follow)
}

/** A push message must not lead the user away from what he is doing without asking. */
function offerToFollow({payload: message}: ReturnType<typeof messageReceived>) {
  const {title, body} = message!
  const onPress = findWay(message!)
  if (appState.current() !== 'active' || !onPress) return
  const buttons = [{text: 'Cancel', style: 'cancel'} as const, {text: 'Show', onPress}]
  // He may sign out before the alert is shown.
  const isStillWanted = () => selectIsSignedIn(getStore().getState())
  showAlert(title ?? '', body, buttons, {isUninvited: true, isStillWanted})
}

function findWay(message: PushMessageData): (() => void) | undefined {
  const {dispatch} = getStore()
  const {href, intercom} = message
  // On iOS the messenger shows its notifications itself.
  if (intercom && isAndroid()) return () => dispatch(displayMessenger())
  if (!href) return undefined
  return () => followLink(href, () => dispatch(markViewedWithRelatedBanner(message)))
}

function follow({payload: message}: ReturnType<typeof opened>) {
  const {dispatch} = getStore()
  const {href, intercom} = message!
  if (intercom) return void dispatch(displayMessenger())
  dispatch(markViewedWithRelatedBanner(message!))
  if (href) followLink(href)
}
