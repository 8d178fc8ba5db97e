import {useLayoutEffect} from 'react'

import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import {createWrapper} from '@/navigation/wrappers/createWrapper'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {useGlobalNavigationAppInstanceIdContext} from '@/state/globalNavigationProps/appInstanceId'
import {GlobalNavigationPropsComponentIdContext} from '@/state/globalNavigationProps/componentId'
import {selectProps} from '@/state/globalNavigationProps/selectors'
import {useGlobalNavigationPropsActions} from '@/state/globalNavigationProps/useGlobalNavigationPropsActions'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'

/** Gives a component the inputs stored by the code that opened it. A tree that was taken down has none any
 * more, and draws nothing. */
export const withGlobalNavigationPropsForScreen = createWrapper(
  'GlobalNavigationPropsContainer',
  ({children}) => {
    const componentId = useHostComponentId()
    const appInstanceId = useGlobalNavigationAppInstanceIdContext()
    const {clearProps} = useGlobalNavigationPropsActions()
    const exists = useSelector(
      (state: RootState) => selectProps(state, appInstanceId, componentId) !== undefined,
    )

    const addMissing = useLatestCallback(() => {
      if (!exists) clearProps(componentId)
    })
    // Only when it mounts: a record that is removed later stays removed.
    useLayoutEffect(() => addMissing(), [addMissing])

    return (
      <GlobalNavigationPropsComponentIdContext value={componentId}>
        {exists && children}
      </GlobalNavigationPropsComponentIdContext>
    )
  },
)
