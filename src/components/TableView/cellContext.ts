import {createContext, useContext} from 'react'

export const TableViewCellContext = createContext(false)

/** Whether the caller stands in a row of a table, which then supplies border, surface and padding. */
export const useTableViewCellContext = () => useContext(TableViewCellContext)
