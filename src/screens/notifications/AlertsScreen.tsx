import {useSharedValue} from 'react-native-reanimated'
import {useSelector} from 'react-redux'

import {useSharedState} from '@/components/Motion/useSharedState'
import {useIsScreenInUse} from '@/components/ServerData/useFetch'
import {SwipeableTabs} from '@/components/SwipeableTabs/SwipeableTabs'
import {SwipeableTabViews} from '@/components/SwipeableTabs/SwipeableTabViews'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {fonts} from '@/themes/fontFamilies'

import {AlertsTabBar} from './AlertsTabBar'
import {AlertsTabView} from './AlertsTabView'
import {AlertsToolBar} from './AlertsToolBar'
import {alertTabs} from './alertTabs'
import {selectShownAlerts} from './selectShownAlerts'
import {useAlertsData} from './useAlertsData'
import {useAlertsTopBar} from './useAlertsTopBar'
import {useNews} from './useNews'
import {useSelection} from './useSelection'
import {useToolBarActions} from './useToolBarActions'

/** The notifications of a vehicle, in a tab for each subject. */
export const AlertsScreen: NavigationComponent = () => {
  const vehicleId = useGlobalNavigationProps('AlertsScreen', 'vehicleId')
  const animatedActiveTabIndex = useSharedValue(0)
  const tab = alertTabs[useSharedState(animatedActiveTabIndex)]!
  const shown = useSelector((state: RootState) =>
    selectShownAlerts(state, {vehicleId, tab: tab.id}),
  )
  const alerts = shown ?? []
  const data = useAlertsData(vehicleId)
  const isBeforeUser = useIsScreenInUse() && data.isUpToDate && shown !== null
  const countNews = useNews(vehicleId, tab, isBeforeUser)
  const selection = useSelection(alerts)
  const {selected, select} = selection
  const toolBarActions = useToolBarActions({vehicleId, tab, alerts, selection})

  useAlertsTopBar({
    vehicleId,
    selectedCount: selected && selected.length,
    canEdit: shown !== null,
    onCancel: () => select(null),
    onEdit() {
      if (alerts.length > 0) select([])
      else {
        const what = `${tab.name} Notifications`
        showAlert(`No ${what}`, `There are no ${what} to edit.`)
      }
    },
  })

  return (
    <>
      <SwipeableTabs animatedActiveTabIndex={animatedActiveTabIndex} locked={selected !== null}>
        <AlertsTabBar countNews={countNews} />
        <SwipeableTabViews>
          {alertTabs.map(shown => (
            <AlertsTabView
              key={shown.id}
              vehicleId={vehicleId}
              tab={shown}
              data={data}
              selection={selection}
            />
          ))}
        </SwipeableTabViews>
      </SwipeableTabs>
      <AlertsToolBar actions={toolBarActions} />
    </>
  )
}
AlertsScreen.displayName = 'AlertsScreen'
AlertsScreen.navigationOptions = {
  topBar: {rightButtons: [{id: 'EditButton', text: 'Edit', fontFamily: fonts.helveticaNowRegular}]},
}
