import {createStoreWithTasks} from '@/state/createStoreWithTasks'
import {watchOutcomes} from '@/state/requests/outcomes'

/** A store without a service: the test itself says what becomes of a request, and whoever has sent it hears of it. */
export function createListeningStore() {
  const {store, start} = createStoreWithTasks(watchOutcomes)
  start()
  return store
}
