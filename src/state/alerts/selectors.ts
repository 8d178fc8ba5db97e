/*
 * Reads notifications of one vehicle from the state, singly by id or as the sorted list of a tab.
 * A vehicle without loaded messages gives `undefined` for a single one and an empty list for a
 * tab.
 */
import {orderBy} from 'es-toolkit'
import {createSelector} from 'reselect'

import type {RootState} from '../rootReducer'
import type {AlertMessage} from './alertMessage'
import {ALERTS_SCREEN_TAB_SOURCES, type AlertSource, type AlertsTab} from './sources'

interface OfVehicle {
  vehicleId: string
}

const selectAlerts = (state: RootState, {vehicleId}: OfVehicle) => state.alerts.data[vehicleId]

export const selectAlert = (
  state: RootState,
  {vehicleId, alertId}: OfVehicle & {alertId: string},
) => selectAlerts(state, {vehicleId})?.[alertId]

/** What a tab of the alerts screen lists, newest first. Those of one moment keep their order, however they came. */
export const selectAlertsOfTab = createSelector(
  [selectAlerts, (_state: RootState, {tab}: OfVehicle & {tab: AlertsTab}) => tab],
  (alerts = {}, tab): readonly AlertMessage[] =>
    orderBy(Object.values(alerts).filter(isOnTab(tab)), ['created_at', '_id'], ['desc', 'desc']),
)

/**
 * Pinned messages are listed whatever their source; the other tabs leave them out, so a message is
 * never on both.
 */
function isOnTab(tab: AlertsTab) {
  if (tab === 'pinned') return ({archived}: AlertMessage) => archived
  const sources: readonly AlertSource[] = ALERTS_SCREEN_TAB_SOURCES[tab]
  return ({archived, source}: AlertMessage) => !archived && sources.includes(source)
}
