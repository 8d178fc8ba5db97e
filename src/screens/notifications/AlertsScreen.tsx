import type {RefObject} from 'react'
import type {View} from 'react-native'
import {useSharedValue} from 'react-native-reanimated'
import {useDispatch, useSelector} from 'react-redux'

import {useActionSheet} from '@/components/ActionSheet/useActionSheet'
import {useSharedState} from '@/components/Motion/useSharedState'
import {useIsScreenInUse} from '@/components/ServerData/useFetch'
import {SwipeableTabs} from '@/components/SwipeableTabs/SwipeableTabs'
import {SwipeableTabViews} from '@/components/SwipeableTabs/SwipeableTabViews'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {Action} from '@/state/requests/actions'
import type {RootState} from '@/state/rootReducer'
import {fonts} from '@/themes/fontFamilies'

import {AlertsTabBar} from './AlertsTabBar'
import {AlertsTabView} from './AlertsTabView'
import {AlertsToolBar, type ToolBarAction} from './AlertsToolBar'
import {clearAlerts, clearAllAlerts, pinAlerts, unpinAlerts} from './alertChanges'
import {alertTabs} from './alertTabs'
import {selectShownAlerts} from './selectShownAlerts'
import {showAlertRules} from './showAlertRules'
import {useAlertsData} from './useAlertsData'
import {useAlertsTopBar} from './useAlertsTopBar'
import {useNews} from './useNews'
import {useSelection} from './useSelection'

/** The notifications of a vehicle, by what they are about. */
export const AlertsScreen: NavigationComponent = () => {
  const dispatch = useDispatch()
  const showActionSheet = useActionSheet()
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
  const selection = useSelection()
  const {selected, select} = selection
  const stopSelecting = () => select(null)

  useAlertsTopBar({
    vehicleId,
    selectedCount: selected && selected.length,
    canEdit: shown !== null,
    onCancel: stopSelecting,
    onEdit() {
      if (alerts.length > 0) select([])
      else {
        const what = `${tab.name} Notifications`
        showAlert(`No ${what}`, `There are no ${what} to edit.`)
      }
    },
  })

  const change = (action: Action) => {
    stopSelecting()
    dispatch(action)
  }
  const confirm = (message: string, anchor: RefObject<View | null>, onPress: () => void) =>
    showActionSheet({message, anchor, options: [{title: 'Clear', isDestructive: true, onPress}]})

  const isPinned = tab.id === 'pinned'
  const actions: readonly ToolBarAction[] = selected
    ? [
        {
          label: 'Clear',
          isEnabled: selected.length > 0,
          onPress: anchor =>
            confirm('Would you like to clear selected Notifications?', anchor, () =>
              change(clearAlerts({vehicleId, messageIds: selected})),
            ),
        },
        {
          label: isPinned ? 'Unpin' : 'Pin',
          isEnabled: selected.length > 0,
          onPress: () =>
            change((isPinned ? unpinAlerts : pinAlerts)({vehicleId, messageIds: selected})),
        },
      ]
    : [
        {
          label: 'Clear All',
          isEnabled: alerts.length > 0,
          onPress: anchor =>
            confirm(`Would you like to clear all ${tab.name} Notifications?`, anchor, () =>
              change(clearAllAlerts({vehicleId, sources: tab.sources, archived: isPinned, alerts})),
            ),
        },
        {label: 'Settings', isEnabled: true, onPress: () => showAlertRules(vehicleId)},
      ]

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
      <AlertsToolBar actions={actions} />
    </>
  )
}
AlertsScreen.displayName = 'AlertsScreen'
AlertsScreen.navigationOptions = {
  topBar: {rightButtons: [{id: 'EditButton', text: 'Edit', fontFamily: fonts.helveticaNowRegular}]},
}
