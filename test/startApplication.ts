import {all, call} from 'redux-saga/effects'

import {alertsSagas} from '@/state/alerts/sagas'
import {authenticationSagas} from '@/state/authentication/sagas'
import {authorizationSagas} from '@/state/authorization/sagas'
import {createStoreWithTasks} from '@/state/createStoreWithTasks'
import {rehydrated} from '@/state/persistence/actions'
import {createPersistor} from '@/state/persistence/persistor'
import {rememberedEmailSagas} from '@/state/rememberedEmail/sagas'
import {asyncRequestSagas} from '@/state/requests/sagas'
import type {RootState} from '@/state/rootReducer'
import {selectedVehicleIdSagas} from '@/state/selectedVehicleId/sagas'
import {serverOffsetSagas} from '@/state/serverClock/sagas'
import {defineStore, getStore} from '@/state/store'
import {tripsSagas} from '@/state/trips/sagas'
import {userSagas} from '@/state/user/sagas'
import {vehicleRolesSagas} from '@/state/vehicleRoles/sagas'
import {vehiclesSagas} from '@/state/vehicles/sagas'

/** Starts the application without its screens: the store, requests, session and vehicles, with the stored state
 * of an earlier start. It calls the service at the given address. */
export async function startApplication(serviceAddress: string) {
  const addresses = {API_URL: serviceAddress}
  localStorage.setItem('runtimeConfig', JSON.stringify({fields: {data: addresses}}))
  defineStore(() =>
    createStoreWithTasks(function* () {
      yield all([
        call(asyncRequestSagas),
        call(authenticationSagas),
        call(authorizationSagas),
        call(rememberedEmailSagas),
        call(selectedVehicleIdSagas),
        call(userSagas),
        call(vehiclesSagas),
        call(tripsSagas),
        call(vehicleRolesSagas),
        call(serverOffsetSagas),
        call(alertsSagas),
      ])
    }),
  )
  const store = getStore()

  /** Waits until the store has come to a state. */
  const until = (isReached: (state: RootState) => unknown) =>
    new Promise<void>(resolve => {
      const look = () => {
        if (!isReached(store.getState())) return
        unsubscribe()
        resolve()
      }
      const unsubscribe = store.subscribe(look)
      look()
    })

  createPersistor(store, () => store.dispatch(rehydrated())).persist()
  await until(({persist}) => persist.rehydrated)
  return {dispatch: store.dispatch, getState: store.getState, until}
}

/** Makes the application store its state, as when the user leaves it. */
export function leaveApplication() {
  const visibility = jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden')
  document.dispatchEvent(new Event('visibilitychange'))
  visibility.mockRestore()
}
