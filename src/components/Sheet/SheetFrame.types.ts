import type {ReactNode} from 'react'

export interface SheetFrameProps {
  children: ReactNode
  /** How often the sheet has opened again before it was gone. Each time it takes the focus anew. */
  reopenings: number
  /** The user wants the sheet away. */
  onEscape: () => void
  /** Something that the sheet hides below the screen has the focus. */
  onHiddenFocus: () => void
}
