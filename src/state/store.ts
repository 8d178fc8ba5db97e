import type {Store} from 'redux'

import type {Action} from './requests/actions'
import type {RootState} from './rootReducer'

export type AppStore = Store<RootState, Action>

interface StoreParts {
  store: AppStore
  /** Starts the tasks, which may themselves ask for the store. */
  start?: () => void
}

let create: (() => StoreParts) | undefined
let store: AppStore | undefined

/** Says how the store is made. The application does so at start-up, a test with what it needs: code
 * that only asks for the store does not depend on every reducer and task. */
export function defineStore(factory: () => StoreParts) {
  create = factory
  store = undefined
}

/** The application's one store, made when it is first asked for. */
export function getStore(): AppStore {
  if (store) return store
  if (!create) throw new Error('The store was asked for before it was defined')
  const made = create()
  store = made.store
  made.start?.()
  return store
}
