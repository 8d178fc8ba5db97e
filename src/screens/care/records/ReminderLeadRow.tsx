import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import {screen} from '@/navigation/rootLayout'
import {formatLead, type ReminderLead} from '@/state/vehicles/reminderLead'

import {ChoiceRow} from '../form/ChoiceRow'
import type {RecordName} from './topBars'

interface ReminderLeadRowProps {
  name: RecordName
  value: ReminderLead
  onChange: (lead: ReminderLead) => void
}

/** A row that shows and changes how long before the end the user is reminded. */
export function ReminderLeadRow({name, value, onChange}: ReminderLeadRowProps) {
  const componentId = useHostComponentId()
  return (
    <ChoiceRow
      label="Reminder"
      value={formatLead(value)}
      onPress={() =>
        ThrottleNavigation.push(
          componentId,
          screen(`${name}ReminderScreen`, {lead: value, onChoose: onChange}),
        )
      }
    />
  )
}
