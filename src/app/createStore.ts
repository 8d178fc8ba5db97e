import {createStoreWithTasks} from '@/state/createStoreWithTasks'

import {rootSaga} from './rootSaga'

/** The application's store: `defineStore(createApplicationStore)`. */
export const createApplicationStore = () => createStoreWithTasks(rootSaga)
