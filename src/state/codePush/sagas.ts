import type {SagaIterator} from 'redux-saga'
import {call, put, takeLatest} from 'redux-saga/effects'

import {APP_INACTIVE_TIME_THRESHOLD} from '@/platform/appState/inactivity'
import {buildConfig} from '@/platform/buildConfig/buildConfig'
import {deviceInformation} from '@/platform/device/deviceInformation'
import {isIOS} from '@/platform/device/operatingSystem'
import {showAlert} from '@/platform/dialogs/dialogs'
import type {AlertButton} from '@/platform/dialogs/dialogs.types'
import {nullIfItFails} from '@/platform/logger/nullIfItFails'
import {updates} from '@/platform/updates/updates'
import type {Update} from '@/platform/updates/updates.types'

import {LAUNCHING} from '../app/actions'
import {onAppStateChange} from '../appState/onAppStateChange'
import {isProductionApp} from '../runtimeConfig/tiers'
import {getStore} from '../store'
import {openURL} from '../webPageBrowsing/actions'
import {SYNC, setMetadata, sync} from './actions'

/** Checks for over-the-air updates at the start and whenever the user comes back. */
export function* codePushSagas(): SagaIterator<void> {
  yield takeLatest(SYNC, update)
  yield takeLatest(LAUNCHING, function* (): SagaIterator<void> {
    yield put(sync())
    yield call(syncOnReturn)
  })
}

const syncOnReturn = onAppStateChange('active', function* (state) {
  if (state === 'active') yield put(sync())
})

function* update(): SagaIterator<void> {
  yield call(nullIfItFails, isProductionApp() ? install : offerTestBuild)
  const running: Update | null = yield call(nullIfItFails, updates.readRunning)
  yield put(setMetadata(running))
}

/** Installs without asking: the update is applied while the user is away. */
const install = () => updates.install(isIOS() ? {whenAwayFor: APP_INACTIVE_TIME_THRESHOLD} : {})

let isOffered = false

/** Test builds are installed from a web page. A user who keeps the old build is not asked again. */
async function offerTestBuild() {
  const {version, buildNumber} = deviceInformation
  if (isOffered || !buildConfig.APP_CENTER_URL) return
  const newest = await updates.check()
  if (isOffered || !newest || newest.description === `${version}+${buildNumber}`) return
  isOffered = true
  const buttons: AlertButton[] = [
    {
      text: 'Install New Version',
      isPreferred: true,
      onPress() {
        isOffered = false
        getStore().dispatch(openURL(testBuildPage()))
      },
    },
    {text: 'Continue With Old Version', style: 'destructive'},
  ]
  const message = "Let's help you get the newest version installed."
  showAlert('App Update Available!', message, buttons, {isUninvited: true})
}

function testBuildPage() {
  const {
    APP_CENTER_APP_NAME_ANDROID,
    APP_CENTER_APP_NAME_IOS,
    APP_CENTER_OWNER_NAME,
    APP_CENTER_URL,
  } = buildConfig
  const name = isIOS() ? APP_CENTER_APP_NAME_IOS : APP_CENTER_APP_NAME_ANDROID
  return `${APP_CENTER_URL}/orgs/${APP_CENTER_OWNER_NAME}/apps/${name}`
}
