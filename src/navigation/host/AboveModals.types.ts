import type {ReactNode} from 'react'

export interface AboveModalsProps {
  /** Whether what lies below cannot be used. */
  isBlocking: boolean
  children: ReactNode
}
