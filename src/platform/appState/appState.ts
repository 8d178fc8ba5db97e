import {AppState as SystemAppState} from 'react-native'

import type {ApplicationState, AppState} from './appState.types'

// The system may not know yet at start, and an iOS extension counts as being in front.
const toApplicationState = (status: string | null | undefined): ApplicationState =>
  status === 'background' || status === 'inactive' ? status : 'active'

export const appState: AppState = {
  current: () => toApplicationState(SystemAppState.currentState),
  onChange(listener) {
    const subscription = SystemAppState.addEventListener('change', status =>
      listener(toApplicationState(status)),
    )
    return () => subscription.remove()
  },
}
