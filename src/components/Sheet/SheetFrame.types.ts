import type {ReactNode} from 'react'

export interface SheetFrameProps {
  children: ReactNode
  /** How often the sheet was opened again while it was still closing. Each time it takes the focus again. */
  reopenings: number
  /** Called when the user presses Escape. */
  onEscape: () => void
  /** Called when something hidden below the sheet gets the focus. */
  onHiddenFocus: () => void
}
