import {createContext, useContext} from 'react'

interface TableViewCell {
  /** The id of the row's label, which names the input for screen readers. */
  labelId: string
  /** The text of the label: iOS does not support references by id. */
  label: string
}

export const TableViewCellContext = createContext<TableViewCell | undefined>(undefined)

/** Set inside a table row, which provides the border, background and padding. */
export const useTableViewCellContext = () => useContext(TableViewCellContext)
