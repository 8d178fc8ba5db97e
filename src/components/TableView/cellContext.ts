import {createContext, useContext} from 'react'

export const TableViewCellContext = createContext<string | undefined>(undefined)

/** Set where the caller stands in a row of a table, which then supplies border, surface and padding. It
 * is the id of the row's label, which names the input beside it. */
export const useTableViewCellContext = () => useContext(TableViewCellContext)
