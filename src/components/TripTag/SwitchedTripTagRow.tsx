import {TableViewCellWithSwitchAndDisclosureIndicator} from '@/components/TableView/TableViewCellWithSwitchAndDisclosureIndicator'
import {formatTagName, type TripTag} from '@/state/user/account'

import {openTripTagEditor} from './openTripTagEditor'
import {TripTagLabel} from './TripTagLabel'

interface SwitchedTripTagRowProps {
  tag: TripTag
  isOn: boolean
  onSwitch: (isOn: boolean) => void
}

/** A row with a switch for a trip tag. A press beside the switch opens the tag. */
export const SwitchedTripTagRow = ({isOn, onSwitch, tag}: SwitchedTripTagRowProps) => (
  <TableViewCellWithSwitchAndDisclosureIndicator
    accessibilityLabel={formatTagName(tag)}
    value={isOn}
    onValueChange={onSwitch}
    onPress={() => openTripTagEditor(tag.id)}
  >
    <TripTagLabel tag={tag} />
  </TableViewCellWithSwitchAndDisclosureIndicator>
)
