import type {AlertMessage} from '@/state/alerts/alertMessage'
import {selectAlertsOfTab} from '@/state/alerts/selectors'
import type {AlertsTab} from '@/state/alerts/sources'
import type {RootState} from '@/state/rootReducer'

import {selectHasRules} from './selectHasRules'

/** The notifications that a tab shows, newest first; null while the tab is still loading. The Drive tab waits for the
 * rules too: without notifications it looks different where none can come. */
export function selectShownAlerts(
  state: RootState,
  {vehicleId, tab}: {vehicleId: string; tab: AlertsTab},
): readonly AlertMessage[] | null {
  const isKnown =
    vehicleId in state.alerts.data &&
    (tab !== 'drive' || selectHasRules(state, {vehicleId}) !== undefined)
  return isKnown ? selectAlertsOfTab(state, {vehicleId, tab}) : null
}
