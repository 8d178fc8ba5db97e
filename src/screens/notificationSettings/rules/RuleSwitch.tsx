import {View} from 'react-native'

import type {NotificationRuleControlsProps} from '@/components/NotificationRules/createNotificationRuleScreen'
import {Switch} from '@/components/Switch/Switch'

/** The switch of a notification rule. */
export const RuleSwitch = ({
  form,
  title,
}: Pick<NotificationRuleControlsProps<{enabled: boolean}>, 'form' | 'title'>) => (
  <View style={{alignItems: 'center'}}>
    <Switch
      accessibilityLabel={title}
      value={form.values.enabled}
      onValueChange={enabled => form.setValue('enabled', enabled)}
    />
  </View>
)
