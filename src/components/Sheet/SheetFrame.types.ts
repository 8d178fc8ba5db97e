import type {ReactNode} from 'react'

export interface SheetFrameProps {
  children: ReactNode
  /** How often the sheet has opened again before it was gone. Each time it takes the focus anew. */
  reopenings: number
  /** The user wants the sheet away. */
  onEscape: () => void
  /** Something in the sheet has got the focus, so many points below the sheet's top. */
  onFocusAt: (depth: number) => void
}
