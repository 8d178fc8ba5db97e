import {Provider} from 'react-redux'

import {createWrapper} from '@/navigation/wrappers/createWrapper'
import {getStore} from '@/state/store'

export const withStoreProvider = createWrapper('StoreProviderContainer', ({children}) => (
  <Provider store={getStore()}>{children}</Provider>
))
