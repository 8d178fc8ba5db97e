import type {ReactNode} from 'react'
import {Provider} from 'react-redux'

import {GlobalNavigationAppInstanceIdContext} from '@/state/globalNavigationProps/appInstanceId'
import {GlobalNavigationPropsComponentIdContext} from '@/state/globalNavigationProps/componentId'
import {
  bindGlobalNavigationPropsActions,
  GlobalNavigationPropsActionsContext,
} from '@/state/globalNavigationProps/useGlobalNavigationPropsActions'
import type {AppStore} from '@/state/store'

interface NavigationSurroundingsProps {
  store: AppStore
  appInstanceId: string
  /** Of the screen, overlay or sheet. */
  componentId: string
  children: ReactNode
}

/** What every screen finds around it of the store and its own record there, for parts of screens that are
 * tested by themselves. */
export const NavigationSurroundings = ({
  store,
  appInstanceId,
  componentId,
  children,
}: NavigationSurroundingsProps) => (
  <Provider store={store}>
    <GlobalNavigationAppInstanceIdContext value={appInstanceId}>
      <GlobalNavigationPropsActionsContext
        value={bindGlobalNavigationPropsActions(store.dispatch, appInstanceId)}
      >
        <GlobalNavigationPropsComponentIdContext value={componentId}>
          {children}
        </GlobalNavigationPropsComponentIdContext>
      </GlobalNavigationPropsActionsContext>
    </GlobalNavigationAppInstanceIdContext>
  </Provider>
)
