import {View} from 'react-native'

import type {AlertRuleControlsProps} from '@/components/AlertRules/createAlertRuleScreen'
import {Switch} from '@/components/Switch/Switch'

/** The switch of an alert rule. */
export const RuleSwitch = ({
  form,
  title,
}: Pick<AlertRuleControlsProps<{enabled: boolean}>, 'form' | 'title'>) => (
  <View style={{alignItems: 'center'}}>
    <Switch
      accessibilityLabel={title}
      value={form.values.enabled}
      onValueChange={enabled => form.setValue('enabled', enabled)}
    />
  </View>
)
