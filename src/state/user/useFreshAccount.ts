import {useEffect} from 'react'
import {useStore} from 'react-redux'
import type {Store} from 'redux'

import {appState} from '@/platform/appState/appState'

import type {Action} from '../requests/actions'
import {createFetcher} from '../requests/createFetcher'
import type {RootState} from '../rootReducer'
import {FETCH_ACCOUNT, fetchAccount} from './actions'

let isFresh = false
let users = 0
let stopWatching = () => {}

/** Keeps the account up to date while the caller is on the screen, since it may be changed elsewhere. It is
 * fetched at the first use and after each return to the application, once for all callers. */
export function useFreshAccount() {
  const store = useStore<RootState, Action>()
  useEffect(() => keepAccountFresh(store), [store])
}

/** Returns the function that ends the use. */
export function keepAccountFresh(store: Store<RootState, Action>) {
  users += 1
  if (users === 1) stopWatching = watch(store)
  return () => {
    users -= 1
    if (users === 0) stopWatching()
  }
}

function watch(store: Store<RootState, Action>) {
  // Without the account it is unknown what the user may change, so it is fetched again after a failure.
  const fetcher = createFetcher(store.dispatch)
  const need = (isInUse: boolean) =>
    fetcher.setNeed({isInUse, createAction: fetchAccount, args: []})
  const refresh = () => {
    if (isFresh || appState.current() !== 'active') return
    // A screen may be fetching the account already. When that ends, this runs again.
    if (store.getState().user.loading.some(({type}) => type === FETCH_ACCOUNT)) return
    isFresh = true
    need(true)
  }
  const stops = [
    fetcher.mount(),
    store.subscribe(refresh),
    appState.onChange(state => {
      if (state === 'inactive') {
        isFresh = false
        need(false)
      }
      refresh()
    }),
  ]
  refresh()
  return () => {
    for (const stop of stops) stop()
  }
}
