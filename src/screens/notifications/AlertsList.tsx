import type {ReactElement} from 'react'
import {StyleSheet} from 'react-native'
import {column} from '@/components/Layout/column'

import {RefreshableFlatList} from '@/components/RefreshableList/RefreshableFlatList'
import {OlderRows} from '@/components/ServerData/OlderRows'
import {isIOS} from '@/platform/device/operatingSystem'
import {LongPressMenu} from '@/platform/dialogs/LongPressMenu'
import type {AlertMessage} from '@/state/alerts/alertMessage'

import {ALERT_ROW_HEIGHT, AlertRow} from './AlertRow'
import type {AlertTab} from './alertTabs'
import {useAlertActions} from './useAlertActions'
import {useOlderAlerts} from './useOlderAlerts'
import type {Selection} from './useSelection'

interface AlertsListProps {
  vehicleId: string
  tab: AlertTab
  alerts: readonly AlertMessage[]
  selection: Pick<Selection, 'selected' | 'selecting'>
  onPress: (alert: AlertMessage) => void
  /** Starts selecting several notifications, beginning with this one. */
  onSelect: (alert: AlertMessage) => void
  onRefresh: () => void
  isRefreshing: boolean
  /** Shown when there are no notifications. */
  empty: ReactElement
}

/** The notifications of a tab, newest first. */
export function AlertsList({
  alerts,
  empty,
  isRefreshing,
  onPress,
  onRefresh,
  onSelect,
  selection: {selected, selecting},
  tab,
  vehicleId,
}: AlertsListProps) {
  const older = useOlderAlerts(vehicleId, tab, alerts)
  const actionsOf = useAlertActions(vehicleId)
  const renderItem = ({item: alert}: {item: AlertMessage}) => {
    const row = (
      <AlertRow
        alert={alert}
        isSelected={selected?.includes(alert._id)}
        selecting={selecting}
        onPress={onPress}
      />
    )
    if (!isIOS()) return row
    const items = actionsOf(alert, {title: 'Select', onPress: () => onSelect(alert)})
    return <LongPressMenu items={items}>{row}</LongPressMenu>
  }
  return (
    <RefreshableFlatList
      data={alerts}
      extraData={selected}
      keyExtractor={({_id}) => _id}
      renderItem={renderItem}
      getItemLayout={(_alerts, index) => ({
        index,
        length: ALERT_ROW_HEIGHT,
        offset: index * ALERT_ROW_HEIGHT,
      })}
      onRefresh={onRefresh}
      refreshing={isRefreshing}
      onEndReached={older.hasMore && older.state === 'idle' ? older.load : null}
      onEndReachedThreshold={2}
      contentContainerStyle={alerts.length > 0 ? column : styles.whole}
      ListEmptyComponent={empty}
      ListFooterComponent={alerts.length > 0 ? <OlderRows name="notifications" {...older} /> : null}
    />
  )
}

const styles = StyleSheet.create({
  whole: {flexGrow: 1},
})
