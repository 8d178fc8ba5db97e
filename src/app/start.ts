import {fetchRemainingComponents} from '@/navigation/host/registeredComponents'
import {screenHost} from '@/navigation/host/screenHost'
import {crashReporter} from '@/platform/crash/crash'
import {developmentParameter} from '@/platform/device/operatingSystem'
import {leaving} from '@/platform/leaving/leaving'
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

/** Time for the first screen to fetch and draw what it shows. */
const FIRST_SCREEN_TIME = 1000

/** Starts everything but the first screen. That one is chosen when the phone's memory of the last time
 * is back, which is read as soon as the host can show something. */
export function start() {
  defineStore(createApplicationStore)
  crashReporter.start(readCrashReportUser)

  const store = getStore()
  store.dispatch(launching())
  // From here on it is there whenever somebody is signed in.
  getSocket()
  const persistor = getPersistor(store, () => {
    store.dispatch(rehydrated())
    store.dispatch(launched())
  })

  registerApplicationComponents()
  screenHost.on('applicationLaunched', persistor.persist)
  recordHistory()
  followOtherTabs()
  leaving.askWhile(isChangeUnderWay)
  fetchOtherScreensAhead()
  if (developmentParameter('tour')) globalThis.tourGuide = tourGuide
}

function fetchOtherScreensAhead() {
  const stopListening = screenHost.on('appeared', () => {
    stopListening()
    // Without network now, the command that needs a screen asks again.
    setTimeout(() => fetchRemainingComponents().catch(() => {}), FIRST_SCREEN_TIME)
  })
}
