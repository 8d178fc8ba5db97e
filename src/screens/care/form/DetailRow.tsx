import {LabelText} from '@/components/TableView/LabelText'
import {TableViewCell} from '@/components/TableView/TableViewCell'
import {TableViewCellDetailText} from '@/components/TableView/TableViewCellDetailText'
import {formatDate} from '@/platform/dates/dates'

/** A value that can only be read, if there is any. */
export const DetailRow = ({label, value}: {label: string; value: string | undefined}) => (
  <TableViewCell>
    <LabelText>{label}</LabelText>
    <TableViewCellDetailText>{value || 'Not Provided'}</TableViewCellDetailText>
  </TableViewCell>
)

export const tellDate = (date: string | undefined) => date && formatDate(date, 'date')
