import type {ReactNode} from 'react'

export interface AboveModalsProps {
  /** Whether what lies below is out of reach. */
  isBlocking: boolean
  children: ReactNode
}
