import type {ReactNode} from 'react'

export interface SheetFrameProps {
  children: ReactNode
  /** The user wants the sheet away. */
  onEscape: () => void
  /** Something that the sheet hides below the screen has the focus. */
  onHiddenFocus: () => void
}
