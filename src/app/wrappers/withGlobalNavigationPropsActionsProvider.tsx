import {useMemo} from 'react'
import {useDispatch} from 'react-redux'

import {createWrapper} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationAppInstanceIdContext} from '@/state/globalNavigationProps/appInstanceId'
import {
  bindGlobalNavigationPropsActions,
  GlobalNavigationPropsActionsContext,
} from '@/state/globalNavigationProps/useGlobalNavigationPropsActions'

export const withGlobalNavigationPropsActionsProvider = createWrapper(
  'GlobalNavigationPropsActionsContainer',
  ({children}) => {
    const dispatch = useDispatch()
    const appInstanceId = useGlobalNavigationAppInstanceIdContext()
    const actions = useMemo(
      () => bindGlobalNavigationPropsActions(dispatch, appInstanceId),
      [dispatch, appInstanceId],
    )
    return (
      <GlobalNavigationPropsActionsContext value={actions}>
        {children}
      </GlobalNavigationPropsActionsContext>
    )
  },
)
