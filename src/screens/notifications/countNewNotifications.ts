import {sumBy} from 'es-toolkit'

import {selectAlertsOfTab} from '@/state/alerts/selectors'
import type {RootState} from '@/state/rootReducer'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import type {NotificationsTab} from './notificationTabs'

interface TabOfVehicle {
  vehicleId: string
  tab: NotificationsTab
}

/** The number of notifications in a tab that the service counts as unread. */
export function countUnviewed(state: RootState, {vehicleId, tab}: TabOfVehicle) {
  const counts = getVehicleByVehicleId(state, {vehicleId})?.unviewedAlertsCountByType ?? {}
  return sumBy(tab.sources, source => counts[source] ?? 0)
}

/** The number of notifications in a tab that are new to the user, including those that he is just looking at. */
export function countNew(state: RootState, {vehicleId, tab}: TabOfVehicle) {
  const listed = selectAlertsOfTab(state, {vehicleId, tab: tab.id})
  const marked = listed.filter(({viewed}) => !viewed).length
  const {lookedAt} = state.alerts
  const isLookedAt = lookedAt?.vehicleId === vehicleId && lookedAt.sources === tab.sources
  const furtherDown = isLookedAt && listed.length > 0 ? lookedAt.newFurtherDown : 0
  return Math.max(countUnviewed(state, {vehicleId, tab}), marked + furtherDown)
}
