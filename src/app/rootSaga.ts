import type {Saga} from 'redux-saga'
import {call, delay, fork} from 'redux-saga/effects'

import {themeSagas} from '@/navigation/options/themeSagas'
import {createRestartAlert} from '@/navigation/restart'
import {deepLinkSagas} from '@/navigation/router/clickedLinks'
import {routerSagas} from '@/navigation/router/sagas'
import {Logger} from '@/platform/logger/Logger'
import {subscribeToAppStateChange} from '@/state/appState/sagas'
import {authenticationSagas} from '@/state/authentication/sagas'
import {authorizationSagas} from '@/state/authorization/sagas'
import {biometricAuthenticationSagas} from '@/state/biometricAuthentication/sagas'
import {biometricsSagas} from '@/state/biometrics/sagas'
import {colorSchemeSagas} from '@/state/colorScheme/sagas'
import {facebookAuthenticationSagas} from '@/state/facebookAuthentication/sagas'
import {googleAuthenticationSagas} from '@/state/googleAuthentication/sagas'
import {megaMapSagas} from '@/state/megaMap/sagas'
import {rememberedEmailSagas} from '@/state/rememberedEmail/sagas'
import {asyncRequestSagas} from '@/state/requests/sagas'
import {userSagas} from '@/state/user/sagas'
import {vehicleRolesSagas} from '@/state/vehicleRoles/sagas'

/** Every background task of the application, in the order in which they hear of an action. */
const taskGroups: readonly Saga[] = [
  asyncRequestSagas,
  authenticationSagas,
  authorizationSagas,
  rememberedEmailSagas,
  routerSagas,
  userSagas,
  deepLinkSagas,
  vehicleRolesSagas,
  googleAuthenticationSagas,
  facebookAuthenticationSagas,
  biometricAuthenticationSagas,
  subscribeToAppStateChange,
  biometricsSagas,
  colorSchemeSagas,
  themeSagas,
  megaMapSagas,
]

const restartAlert = createRestartAlert()

export function* rootSaga() {
  yield call(keepRunning, taskGroups, restartAlert.show)
}

/** Runs the groups side by side, for ever: when a task fails anywhere in them, all start afresh. */
export function* keepRunning(groups: readonly Saga[], onFailure: () => void) {
  while (true) {
    try {
      yield call(runTogether, groups)
      return
    } catch (failure) {
      onFailure()
      Logger.unhandledError(failure)
    }
    // Groups that fail as soon as they start would otherwise never let anything else happen.
    yield delay(0)
  }
}

function* runTogether(groups: readonly Saga[]) {
  for (const group of groups) yield fork(group)
}
