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
  /** The id of the screen, overlay or sheet. */
  componentId: string
  children: ReactNode
}

/** The store and the inputs that every screen finds around it, for tests of parts of screens. */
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
