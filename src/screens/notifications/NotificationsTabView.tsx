import {union} from 'es-toolkit'

import {ServerData} from '@/components/ServerData/ServerData'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import type {AlertMessage} from '@/state/alerts/alertMessage'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'

import {NoNotificationsView} from './NoNotificationsView'
import {NotificationsList} from './NotificationsList'
import {type NotificationsTab, noDrivingRules} from './notificationTabs'
import {openNotificationSettings} from './openNotificationSettings'
import {selectHasRules} from './selectHasRules'
import {selectShownNotifications} from './selectShownNotifications'
import type {useNotificationsData} from './useNotificationsData'
import type {Selection} from './useSelection'

interface NotificationsTabViewProps {
  vehicleId: string
  tab: NotificationsTab
  data: ReturnType<typeof useNotificationsData>
  selection: Selection
}

/** The page of a tab. */
export function NotificationsTabView({data, selection, tab, vehicleId}: NotificationsTabViewProps) {
  const {select, selected, toggle} = selection
  const isDrive = tab.id === 'drive'
  const hasRules = useSelector((state: RootState) => selectHasRules(state, {vehicleId}))
  const notifications = useSelector((state: RootState) =>
    selectShownNotifications(state, {vehicleId, tab: tab.id}),
  )

  const choose = useLatestCallback(({_id: alertId}: AlertMessage) =>
    select(union(selected ?? [], [alertId])),
  )
  const press = useLatestCallback((notification: AlertMessage) => {
    const {_id: alertId} = notification
    if (selected) toggle(alertId)
    else {
      const inputs = {vehicleId, alertId, onSelect: () => choose(notification)}
      ThrottleNavigation.showOverlay(screen('AlertsBottomCardSheetOverlay', inputs))
    }
  })

  return (
    <ServerData
      name="the notifications"
      fetch={isDrive ? data.drive : data.notifications}
      data={notifications}
    >
      {shown => (
        <NotificationsList
          notifications={shown}
          vehicleId={vehicleId}
          tab={tab}
          selection={selection}
          onPress={press}
          onSelect={choose}
          onRefresh={data.refresh}
          isRefreshing={data.isRefreshing}
          empty={
            isDrive && !hasRules ? (
              <NoNotificationsView
                {...noDrivingRules}
                onSetUp={() => openNotificationSettings(vehicleId)}
              />
            ) : (
              <NoNotificationsView {...tab.empty} />
            )
          }
        />
      )}
    </ServerData>
  )
}
