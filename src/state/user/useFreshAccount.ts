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

/** For whoever shows something of the account, which may have been changed elsewhere: it is fetched at the first use,
 * and again after each return to the application, once for all. */
export function useFreshAccount() {
  const store = useStore<RootState, Action>()
  useEffect(() => keepAccountFresh(store), [store])
}

/** Answers with the way to end the use. */
export function keepAccountFresh(store: Store<RootState, Action>) {
  users += 1
  if (users === 1) stopWatching = watch(store)
  return () => {
    users -= 1
    if (users === 0) stopWatching()
  }
}

function watch(store: Store<RootState, Action>) {
  // Without the account nobody knows what the user may change, so it is asked for again after a failure.
  const fetcher = createFetcher(store)
  const need = (isInUse: boolean) =>
    fetcher.setNeed({isInUse, createAction: fetchAccount, args: []})
  const refresh = () => {
    if (isFresh || appState.current() !== 'active') return
    // A screen may be fetching it already. When that ends, this is called again.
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
