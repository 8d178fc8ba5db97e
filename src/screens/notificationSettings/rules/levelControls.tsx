import {StyleSheet} from 'react-native'

import type {NotificationRuleControlsProps} from '@/components/NotificationRules/createNotificationRuleScreen'
import {OutlinedSegmentedControl} from '@/components/SegmentedControl/OutlinedSegmentedControl'

import {RuleSwitch} from './RuleSwitch'

interface Level<Value> {
  value: Value
  label: string
}

interface Choices<Value> {
  enabled: boolean
  /** Absent until the user has selected one. */
  level?: Value
}

/** A switch, and levels for how much it takes to cause a notification. */
export const createLevelControls = <Value extends string>(levels: readonly Level<Value>[]) =>
  function LevelControls({form, title}: NotificationRuleControlsProps<Choices<Value>>) {
    return (
      <>
        <RuleSwitch form={form} title={title} />
        <OutlinedSegmentedControl
          values={levels}
          selectedIndex={levels.findIndex(({value}) => value === form.values.level)}
          onChange={({value}) => form.setValue('level', value)}
          style={styles.levels}
        />
      </>
    )
  }

const styles = StyleSheet.create({
  levels: {marginHorizontal: 15, height: 44},
})
