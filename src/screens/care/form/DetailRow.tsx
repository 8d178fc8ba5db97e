import {LabelText} from '@/components/TableView/LabelText'
import {TableViewCell} from '@/components/TableView/TableViewCell'
import {TableViewCellDetailText} from '@/components/TableView/TableViewCellDetailText'

/** A value that can only be read. */
export const DetailRow = ({label, value}: {label: string; value: string}) => (
  <TableViewCell>
    <LabelText>{label}</LabelText>
    <TableViewCellDetailText>{value}</TableViewCellDetailText>
  </TableViewCell>
)
