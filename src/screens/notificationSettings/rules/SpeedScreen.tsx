import {StyleSheet} from 'react-native'

import {Page} from '@/components/Layout/Page'
import {useDriveAlertSettings} from '@/components/NotificationRules/useDriveAlertSettings'
import {ServerData} from '@/components/ServerData/ServerData'
import {TableView} from '@/components/TableView/TableView'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {formatSpeed} from '@/state/preferredUnits/formatFigures'
import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'

import {RuleMenuRow} from './RuleMenuRow'

/** Opens all settings about speed. */
export function SpeedScreen() {
  const vehicleId = useGlobalNavigationProps('SpeedScreen', 'vehicleId')
  const {settings, fetch} = useDriveAlertSettings({vehicleId})
  const units = usePreferredUnits()
  return (
    <Page contentContainerStyle={styles.screen}>
      <ServerData name="the settings" fetch={fetch} data={settings}>
        {({maxSpeed}) => (
          <TableView>
            <RuleMenuRow vehicleId={vehicleId} screen="SpeedLimitsScreen" label="Speed Limit" />
            <RuleMenuRow vehicleId={vehicleId} screen="SpeedBandsScreen" label="Speed Bands" />
            <RuleMenuRow
              vehicleId={vehicleId}
              screen="MaxSpeedScreen"
              label="Excessive Speed"
              value={maxSpeed?.enabled ? formatSpeed(maxSpeed.value, units, 'MPH') : null}
            />
          </TableView>
        )}
      </ServerData>
    </Page>
  )
}
SpeedScreen.navigationOptions = {topBar: {title: {text: 'Speed'}}}

const styles = StyleSheet.create({screen: {flexGrow: 1, paddingVertical: 30}})
