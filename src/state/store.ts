import type {Store} from 'redux'

import type {Action} from './requests/actions'
import type {RootState} from './rootReducer'

export type AppStore = Store<RootState, Action>

interface StoreParts {
  store: AppStore
  /** Starts the tasks, which may call `getStore` themselves. */
  start?: () => void
}

let create: (() => StoreParts) | undefined
let store: AppStore | undefined

/** Sets how the store is created. Code that calls `getStore` thus does not depend on every reducer and task,
 * and tests can use a smaller store. */
export function defineStore(factory: () => StoreParts) {
  create = factory
  store = undefined
}

/** Returns the application's store, which is created at the first call. */
export function getStore(): AppStore {
  if (store) return store
  if (!create) throw new Error('The store was asked for before it was defined')
  const made = create()
  store = made.store
  made.start?.()
  return store
}
