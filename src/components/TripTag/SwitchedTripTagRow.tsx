import {TableViewCellWithSwitchAndDisclosureIndicator} from '@/components/TableView/TableViewCellWithSwitchAndDisclosureIndicator'
import {formatTagName, type TripTag} from '@/state/user/account'

import {openTripTagEditor} from './openTripTagEditor'
import {TripTagLabel} from './TripTagLabel'

interface SwitchedTripTagRowProps {
  tag: TripTag
  isOn: boolean
  onSwitch: (isOn: boolean) => void
}

/** A tag that something has or not. The rest of the row leads to the tag itself. */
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
