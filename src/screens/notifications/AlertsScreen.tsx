import {useSharedValue} from 'react-native-reanimated'

import {useSharedState} from '@/components/Motion/useSharedState'
import {useIsScreenInUse} from '@/components/ServerData/useFetch'
import {SwipeableTabs} from '@/components/SwipeableTabs/SwipeableTabs'
import {SwipeableTabViews} from '@/components/SwipeableTabs/SwipeableTabViews'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {fonts} from '@/themes/fontFamilies'

import {NotificationsTabBar} from './NotificationsTabBar'
import {NotificationsTabView} from './NotificationsTabView'
import {NotificationsToolBar} from './NotificationsToolBar'
import {notificationTabs} from './notificationTabs'
import {selectShownNotifications} from './selectShownNotifications'
import {useNewNotifications} from './useNewNotifications'
import {useNotificationsData} from './useNotificationsData'
import {useNotificationsTopBar} from './useNotificationsTopBar'
import {useSelection} from './useSelection'
import {useToolBarActions} from './useToolBarActions'

/** The notifications of a vehicle, in a tab for each subject. */
export const AlertsScreen: NavigationComponent = () => {
  const vehicleId = useGlobalNavigationProps('AlertsScreen', 'vehicleId')
  const animatedActiveTabIndex = useSharedValue(0)
  const tab = notificationTabs[useSharedState(animatedActiveTabIndex)]!
  const shown = useSelector((state: RootState) =>
    selectShownNotifications(state, {vehicleId, tab: tab.id}),
  )
  const notifications = shown ?? []
  const data = useNotificationsData(vehicleId)
  const isVisible = useIsScreenInUse() && data.isUpToDate && shown !== null
  const countNew = useNewNotifications(vehicleId, tab, isVisible)
  const selection = useSelection(notifications)
  const {selected, select} = selection
  const toolBarActions = useToolBarActions({vehicleId, tab, notifications, selection})

  useNotificationsTopBar({
    vehicleId,
    selectedCount: selected && selected.length,
    canEdit: shown !== null,
    onCancel: () => select(null),
    onEdit() {
      if (notifications.length > 0) select([])
      else {
        const what = `${tab.name} Notifications`
        showAlert(`No ${what}`, `There are no ${what} to edit.`)
      }
    },
  })

  return (
    <>
      <SwipeableTabs animatedActiveTabIndex={animatedActiveTabIndex} locked={selected !== null}>
        <NotificationsTabBar countNew={countNew} />
        <SwipeableTabViews>
          {notificationTabs.map(shown => (
            <NotificationsTabView
              key={shown.id}
              vehicleId={vehicleId}
              tab={shown}
              data={data}
              selection={selection}
            />
          ))}
        </SwipeableTabViews>
      </SwipeableTabs>
      <NotificationsToolBar actions={toolBarActions} />
    </>
  )
}
AlertsScreen.navigationOptions = {
  topBar: {rightButtons: [{id: 'EditButton', text: 'Edit', fontFamily: fonts.helveticaNowRegular}]},
}
