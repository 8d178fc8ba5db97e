import type {Store} from 'redux'

import {appState} from '@/platform/appState/appState'

import type {RootState} from '../rootReducer'
import {FETCH_ACCOUNT, fetchAccount} from '../user/actions'

let isFresh = false
let users = 0
let stopWatching = () => {}

/** The account may have been changed elsewhere: it is fetched at the first use, and again after each
 * return to the application, once for all who use it. Answers with the way to end the use. */
export function keepAccountFresh(store: Store<RootState>) {
  users += 1
  if (users === 1) stopWatching = watch(store)
  return () => {
    users -= 1
    if (users === 0) stopWatching()
  }
}

function watch(store: Store<RootState>) {
  const refresh = () => {
    if (isFresh || appState.current() !== 'active') return
    // A screen may be fetching it already. When that ends, this is called again.
    if (store.getState().user.loading.some(({type}) => type === FETCH_ACCOUNT)) return
    isFresh = true
    store.dispatch(fetchAccount())
  }
  const stops = [
    store.subscribe(refresh),
    appState.onChange(state => {
      if (state === 'inactive') isFresh = false
      refresh()
    }),
  ]
  refresh()
  return () => {
    for (const stop of stops) stop()
  }
}
