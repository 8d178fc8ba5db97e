import type {ReactNode} from 'react'

import {CollapsibleView} from '@/components/Layout/CollapsibleView'

import {TableViewCell, type TableViewCellProps} from './TableViewCell'

interface CollapsibleTableViewCellProps extends TableViewCellProps {
  collapsed: boolean
  collapsibleComponent: ReactNode
}

/** A row with a panel below it that slides open and shut. */
export const CollapsibleTableViewCell = ({
  collapsed,
  collapsibleComponent,
  ...props
}: CollapsibleTableViewCellProps) => (
  <>
    {/* Screen readers ignore such a row, so it has no state either. */}
    <TableViewCell aria-expanded={props.accessible === false ? undefined : !collapsed} {...props} />
    <CollapsibleView isCollapsed={collapsed}>{collapsibleComponent}</CollapsibleView>
  </>
)
