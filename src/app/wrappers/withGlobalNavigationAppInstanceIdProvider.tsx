import {useState} from 'react'
import {useStore} from 'react-redux'

import {createWrapper} from '@/navigation/wrappers/createWrapper'
import {GlobalNavigationAppInstanceIdContext} from '@/state/globalNavigationProps/appInstanceId'
import {selectAppInstanceId} from '@/state/globalNavigationProps/selectors'
import type {RootState} from '@/state/rootReducer'

/** Ties a component to the navigation tree it was created in. */
export const withGlobalNavigationAppInstanceIdProvider = createWrapper(
  'GlobalNavigationAppInstanceIdContainer',
  ({children}) => {
    const store = useStore<RootState>()
    const [appInstanceId] = useState(() => selectAppInstanceId(store.getState()))
    return (
      <GlobalNavigationAppInstanceIdContext value={appInstanceId}>
        {children}
      </GlobalNavigationAppInstanceIdContext>
    )
  },
)
