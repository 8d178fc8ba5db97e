import type {ReactNode} from 'react'

import {TableViewCell} from '@/components/TableView/TableViewCell'

import {LabelWithRequiredIndicator} from './LabelWithRequiredIndicator'

interface FieldRowProps {
  label: string
  isRequired?: boolean
  /** The input. */
  children: ReactNode
}

/** A row with the label of a form's value and its input. */
export const FieldRow = ({label, isRequired = false, children}: FieldRowProps) => (
  <TableViewCell>
    <LabelWithRequiredIndicator showRequiredIndicator={isRequired}>
      {label}
    </LabelWithRequiredIndicator>
    {children}
  </TableViewCell>
)
