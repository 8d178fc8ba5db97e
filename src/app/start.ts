import {fetchRemainingComponents} from '@/navigation/host/registeredComponents'
import {screenHost} from '@/navigation/host/screenHost'
import {areChangesUnsaved} from '@/navigation/host/unsavedChanges'
import {isWindowGone} from '@/platform/appWindow/appWindow'
import {followTimeZone} from '@/platform/clock/timeZone'
import {crashReporter} from '@/platform/crash/crash'
import {developmentParameter} from '@/platform/device/operatingSystem'
import {leavePrompt} from '@/platform/leavePrompt/leavePrompt'
import {updates} from '@/platform/updates/updates'
import {firstMap} from '@/screens/liveMap/firstMap'
import {launched, launching} from '@/state/app/actions'
import {rehydrated} from '@/state/persistence/actions'
import {getPersistor} from '@/state/persistence/persistor'
import {getSocket} from '@/state/realtime/socket'
import {isChangeUnderWay} from '@/state/requests/sagas'
import {defineStore, getStore} from '@/state/store'

import {readCrashReportUser} from './crashReports'
import {createApplicationStore} from './createStore'
import {followOtherTabs} from './otherTabs'
import {registerApplicationComponents} from './registry/registerApplicationComponents'
import {recordHistory} from './router/browserHistory'
import {tourGuide} from './tour/tourGuide'

/** In milliseconds: enough for the first screen to load its data and draw it. */
const FIRST_SCREEN_TIME = 1000

/** Starts everything but the first screen. That one is chosen after the stored state has been restored, which
 * begins as soon as the host can show something. */
export function start() {
  // First, so that whatever follows the user's return knows the time.
  followTimeZone()
  defineStore(createApplicationStore)
  crashReporter.start(readCrashReportUser)

  const store = getStore()
  store.dispatch(launching())
  // Created here, so that it connects whenever somebody is signed in.
  getSocket()
  const persistor = getPersistor(store, () => {
    store.dispatch(rehydrated())
    store.dispatch(launched())
  })

  registerApplicationComponents()
  screenHost.on('applicationLaunched', persistor.persist)
  recordHistory()
  followOtherTabs()
  // Without a window, no form can tell of its changes.
  const isInputAtStake = () => isChangeUnderWay() || areChangesUnsaved() || isWindowGone()
  leavePrompt.askWhile(isInputAtStake)
  updates.waitWhile(isInputAtStake)
  fetchOtherScreensAhead()
  if (developmentParameter('tour')) globalThis.tourGuide = tourGuide
}

function fetchOtherScreensAhead() {
  const stopListening = screenHost.on('appeared', () => {
    stopListening()
    // Without network this fails. The command that needs a screen tries again.
    setTimeout(async () => {
      await firstMap.whenDrawn()
      fetchRemainingComponents().catch(() => {})
    }, FIRST_SCREEN_TIME)
  })
}
