import {union} from 'es-toolkit'
import {useSelector} from 'react-redux'
import {ServerData} from '@/components/ServerData/ServerData'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import type {AlertMessage} from '@/state/alerts/alertMessage'
import type {RootState} from '@/state/rootReducer'

import {AlertsList} from './AlertsList'
import {type AlertTab, noDrivingRules} from './alertTabs'
import {NoAlertsView} from './NoAlertsView'
import {openNotificationSettings} from './openNotificationSettings'
import {selectHasRules} from './selectHasRules'
import {selectShownAlerts} from './selectShownAlerts'
import type {useAlertsData} from './useAlertsData'
import type {Selection} from './useSelection'

interface AlertsTabViewProps {
  vehicleId: string
  tab: AlertTab
  data: ReturnType<typeof useAlertsData>
  selection: Selection
}

/** The page of a tab. */
export function AlertsTabView({data, selection, tab, vehicleId}: AlertsTabViewProps) {
  const {select, selected, toggle} = selection
  const isDrive = tab.id === 'drive'
  const hasRules = useSelector((state: RootState) => selectHasRules(state, {vehicleId}))
  const alerts = useSelector((state: RootState) =>
    selectShownAlerts(state, {vehicleId, tab: tab.id}),
  )

  const choose = useLatestCallback(({_id: alertId}: AlertMessage) =>
    select(union(selected ?? [], [alertId])),
  )
  const press = useLatestCallback((alert: AlertMessage) => {
    const {_id: alertId} = alert
    if (selected) toggle(alertId)
    else {
      const inputs = {vehicleId, alertId, onSelect: () => choose(alert)}
      ThrottleNavigation.showOverlay(screen('AlertsBottomCardSheetOverlay', inputs))
    }
  })

  return (
    <ServerData name="the notifications" fetch={isDrive ? data.drive : data.alerts} data={alerts}>
      {shown => (
        <AlertsList
          alerts={shown}
          vehicleId={vehicleId}
          tab={tab}
          selection={selection}
          onPress={press}
          onSelect={choose}
          onRefresh={data.refresh}
          isRefreshing={data.isRefreshing}
          empty={
            isDrive && !hasRules ? (
              <NoAlertsView
                {...noDrivingRules}
                onSetUp={() => openNotificationSettings(vehicleId)}
              />
            ) : (
              <NoAlertsView {...tab.empty} />
            )
          }
        />
      )}
    </ServerData>
  )
}
