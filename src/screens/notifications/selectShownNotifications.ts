import type {AlertMessage} from '@/state/alerts/alertMessage'
import {selectAlertsOfTab} from '@/state/alerts/selectors'
import type {AlertsTab} from '@/state/alerts/sources'
import type {RootState} from '@/state/rootReducer'

import {selectHasRules} from './selectHasRules'

/** The notifications of a tab, newest first; null while it is loading. The Drive tab also waits for the
 * notification rules, which decide what an empty tab shows. */
export function selectShownNotifications(
  state: RootState,
  {vehicleId, tab}: {vehicleId: string; tab: AlertsTab},
): readonly AlertMessage[] | null {
  const isKnown =
    vehicleId in state.alerts.data &&
    (tab !== 'drive' || selectHasRules(state, {vehicleId}) !== undefined)
  return isKnown ? selectAlertsOfTab(state, {vehicleId, tab}) : null
}
