/*
 * Fetches the notification settings of a vehicle, picks the rule of one part and shows it as a
 * row. The name of the part is the key both in the settings and in partRules, from which the icon,
 * title, value and target screen come.
 */
import {StyleSheet, View} from 'react-native'

import {Text} from '@/components/Text/Text'
import {fonts} from '@/themes/fontFamilies'

import {NotificationRuleRow} from './NotificationRuleRow'
import {openNotificationRule} from './openNotificationRule'
import {type PartRuleName, partRules} from './partRules'
import {useDriveAlertSettings} from './useDriveAlertSettings'

interface PartRuleLinkProps {
  vehicleId: string
  rule: PartRuleName
}

/** On the screen of a part of the vehicle, a row that opens the notification settings for that part. */
export function PartRuleLink({rule: name, vehicleId}: PartRuleLinkProps) {
  const {settings} = useDriveAlertSettings({vehicleId})
  const rule = settings?.[name]
  // Covers settings that have not arrived as well as a vehicle without this rule. The hook above
  // has already run, so fetching goes on while nothing is drawn.
  if (!rule) return null
  const {icon, screen, formatValue, title} = partRules[name]
  return (
    <View style={styles.section}>
      <Text role="heading" style={styles.heading}>
        Notification Settings
      </Text>
      <NotificationRuleRow
        icon={icon}
        iconSize={40}
        title={title}
        value={formatValue(settings)}
        enabled={rule.enabled}
        onPress={() => openNotificationRule(screen, vehicleId)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  section: {alignSelf: 'stretch', gap: 10, padding: 15},
  heading: {fontFamily: fonts.helveticaNowBold},
})
