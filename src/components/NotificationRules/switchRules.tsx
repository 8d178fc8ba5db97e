/*
 * Turns a list of rule names and labels into the reading, writing and drawing parts of a screen
 * whose choices are all switches. The flags go from the stored settings into the form, are changed
 * there by the switches, and become patch operations on saving.
 */
import {LabelText} from '@/components/TableView/LabelText'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCellWithSwitch} from '@/components/TableView/TableViewCellWithSwitch'
import {replaceFields} from '@/state/driveAlerts/settings'

import type {NotificationRule} from './createNotificationRuleScreen'

type Switchable = 'tripStart' | 'tripEnd' | 'dtc' | 'disconnect' | 'weather'

type Switches = Partial<Record<Switchable, boolean>>

interface SwitchRule {
  rule: Switchable
  /** The text beside the switch. */
  label: string
}

/** Describes a screen for notification rules that can only be switched on and off. */
export const switchRules = (...rules: readonly SwitchRule[]): NotificationRule<Switches> => ({
  read(settings) {
    // One missing rule is enough to leave out the whole form, so nothing can be saved for a rule
    // that the service does not have.
    if (rules.some(({rule}) => !settings[rule])) return undefined
    const choices: Switches = {}
    for (const {rule} of rules) choices[rule] = settings[rule]?.enabled
    return {choices, amounts: {}}
  },
  // Covers each listed rule, whether its switch was moved or not.
  write: ({choices}) => rules.flatMap(({rule}) => replaceFields(rule, {enabled: choices[rule]})),
  Controls: ({form}) => (
    <TableView>
      {rules.map(({rule, label}) => (
        <TableViewCellWithSwitch
          key={rule}
          value={form.values[rule] === true}
          onValueChange={enabled => form.setValue(rule, enabled)}
        >
          <LabelText>{label}</LabelText>
        </TableViewCellWithSwitch>
      ))}
    </TableView>
  ),
})
