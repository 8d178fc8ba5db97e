import {all, call} from 'redux-saga/effects'

import {createStoreWithTasks} from '@/state/createStoreWithTasks'
import {rehydrated} from '@/state/persistence/actions'
import {createPersistor} from '@/state/persistence/persistor'
import type {RootState} from '@/state/rootReducer'
import {defineStore, getStore} from '@/state/store'
import {sliceTasks} from '@/state/tasks'

/** Starts the application without its screens: the store and the tasks of all slices, with the stored state of an
 * earlier start. It calls the service at the given address. */
export async function startApplication(serviceAddress: string) {
  const addresses = {API_URL: serviceAddress}
  localStorage.setItem('runtimeConfig', JSON.stringify({fields: {data: addresses}}))
  defineStore(() =>
    createStoreWithTasks(function* () {
      yield all(sliceTasks.map(tasks => call(tasks)))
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
