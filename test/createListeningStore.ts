import {createStoreWithTasks} from '@/state/createStoreWithTasks'
import {watchOutcomes} from '@/state/requests/outcomes'

/** A store without a service: the test sets the outcome of each request. */
export function createListeningStore() {
  const {store, start} = createStoreWithTasks(watchOutcomes)
  start()
  return store
}
