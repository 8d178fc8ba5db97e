import {useSyncExternalStore} from 'react'

import {appState} from './appState'

/** Draws the caller again when the application comes to the front or leaves it. */
export const useApplicationState = () =>
  useSyncExternalStore(appState.onChange, appState.current, appState.current)
