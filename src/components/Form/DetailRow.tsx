import {LabelText} from '@/components/TableView/LabelText'
import {TableViewCell} from '@/components/TableView/TableViewCell'
import {TableViewCellDetailText} from '@/components/TableView/TableViewCellDetailText'

interface DetailRowProps {
  label: string
  value: string | number | undefined
}

/** A value that cannot be edited. */
export const DetailRow = ({label, value}: DetailRowProps) => (
  <TableViewCell>
    <LabelText>{label}</LabelText>
    <TableViewCellDetailText>{value || 'Not Provided'}</TableViewCellDetailText>
  </TableViewCell>
)
