import {createContext, useContext} from 'react'

interface TableViewCell {
  /** Of the row's label, which names the input beside it. */
  labelId: string
  /** The same in words: an iPhone follows no reference. */
  label: string
}

export const TableViewCellContext = createContext<TableViewCell | undefined>(undefined)

/** Set where the caller stands in a row of a table, which then supplies border, surface and padding. */
export const useTableViewCellContext = () => useContext(TableViewCellContext)
