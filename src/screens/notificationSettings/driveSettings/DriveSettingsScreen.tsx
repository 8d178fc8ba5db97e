import {StyleSheet} from 'react-native'

import {Page} from '@/components/Layout/Page'
import {NotificationRuleRow} from '@/components/NotificationRules/NotificationRuleRow'
import {openNotificationRule} from '@/components/NotificationRules/openNotificationRule'
import {AwaitedView} from '@/components/ServerData/AwaitedView'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import {screen} from '@/navigation/rootLayout'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'

import {notificationRows} from './notificationRows'
import {useNotificationSettings} from './useNotificationSettings'

/** Lists the notification settings of a vehicle. A press opens each of them. */
export function DriveSettingsScreen() {
  const componentId = useHostComponentId()
  const vehicleId = useGlobalNavigationProps('DriveSettingsScreen', 'vehicleId')
  const {settings, ...awaited} = useNotificationSettings(vehicleId)
  const units = usePreferredUnits()
  if (!settings) return <AwaitedView name="the notification settings" {...awaited} />
  return (
    <Page contentContainerStyle={styles.list}>
      {notificationRows.map(({title, icon, isOn, formatValue, screen: name, isForm}) => (
        <NotificationRuleRow
          key={title}
          title={title}
          icon={icon}
          enabled={isOn(settings)}
          value={formatValue?.(settings, units)}
          onPress={() => {
            if (isForm) openNotificationRule(name, vehicleId)
            else ThrottleNavigation.push(componentId, screen(name, {vehicleId}))
          }}
        />
      ))}
    </Page>
  )
}
DriveSettingsScreen.navigationOptions = {
  topBar: {
    title: {text: 'Notifications Settings'},
    leftButtons: [cancelButton('driveSettingsCloseButton', 'Close')],
  },
}

const styles = StyleSheet.create({list: {padding: 15, gap: 10}})
