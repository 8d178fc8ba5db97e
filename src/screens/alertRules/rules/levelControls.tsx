import {StyleSheet, View} from 'react-native'

import type {AlertRuleControlsProps} from '@/components/AlertRules/createAlertRuleScreen'
import {OutlinedSegmentedControl} from '@/components/SegmentedControl/OutlinedSegmentedControl'
import {Switch} from '@/components/Switch/Switch'

interface Level<Value> {
  value: Value
  label: string
}

interface Choices<Value> {
  enabled: boolean
  level: Value
}

/** Turns a rule on and off, and sets how much it takes. */
export const createLevelControls = <Value extends string>(levels: readonly Level<Value>[]) =>
  function LevelControls({form, title}: AlertRuleControlsProps<Choices<Value>>) {
    const {enabled, level} = form.values
    return (
      <View style={styles.controls}>
        <Switch
          accessibilityLabel={title}
          value={enabled}
          onValueChange={value => form.setValue('enabled', value)}
        />
        <OutlinedSegmentedControl
          values={levels}
          selectedIndex={levels.findIndex(({value}) => value === level)}
          onChange={({value}) => form.setValue('level', value)}
          style={styles.levels}
        />
      </View>
    )
  }

const styles = StyleSheet.create({
  controls: {alignItems: 'center', gap: 25},
  levels: {alignSelf: 'stretch', marginHorizontal: 15, height: 44},
})
