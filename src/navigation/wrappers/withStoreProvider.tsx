/*
 * Gives a component the store, which is asked for on render, not on import.
 */
import {Provider} from 'react-redux'

import {getStore} from '@/state/store'

import {createWrapper} from './createWrapper'

export const withStoreProvider = createWrapper('StoreProviderContainer', ({children}) => (
  <Provider store={getStore()}>{children}</Provider>
))
