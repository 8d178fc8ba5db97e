import {StyleSheet} from 'react-native'

import {Page} from '@/components/Layout/Page'
import {LearnMoreLink} from '@/components/Link/LearnMoreLink'
import {useDriveAlertSettings} from '@/components/NotificationRules/useDriveAlertSettings'
import {ServerData} from '@/components/ServerData/ServerData'
import {TableView} from '@/components/TableView/TableView'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'

import {RuleMenuRow} from './RuleMenuRow'

const formatMinutes = ({enabled, value}: {enabled: boolean; value: number}) =>
  enabled ? `${value} min` : null

/** Opens the two settings about idling. */
export function IdleScreen() {
  const vehicleId = useGlobalNavigationProps('IdleScreen', 'vehicleId')
  const {settings, fetch} = useDriveAlertSettings({vehicleId})
  return (
    <Page contentContainerStyle={styles.screen}>
      <ServerData name="the settings" fetch={fetch} data={settings}>
        {({idleEvent, idleTime}) => (
          <>
            <TableView>
              {idleEvent && (
                <RuleMenuRow
                  vehicleId={vehicleId}
                  screen="IdleEventScreen"
                  label="Idle Event"
                  value={formatMinutes(idleEvent)}
                />
              )}
              {idleTime && (
                <RuleMenuRow
                  vehicleId={vehicleId}
                  screen="IdleTimeScreen"
                  label="Idle Total"
                  value={formatMinutes(idleTime)}
                />
              )}
            </TableView>
            <LearnMoreLink url="/en/articles/3005433-idle-alerts">
              Learn more about Idle Time alerts
            </LearnMoreLink>
          </>
        )}
      </ServerData>
    </Page>
  )
}
IdleScreen.navigationOptions = {topBar: {title: {text: 'Idle Time'}}}

const styles = StyleSheet.create({screen: {flexGrow: 1, paddingVertical: 30, gap: 20}})
