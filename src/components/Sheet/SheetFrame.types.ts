import type {ReactNode} from 'react'

export interface SheetFrameProps {
  children: ReactNode
  /** How often the sheet was opened again while it was still closing. Each time it takes the focus again. */
  reopenings: number
  /** Called when the user presses Escape. */
  onEscape: () => void
  /** Called when something in the sheet gets the focus, with its distance from the top of the sheet in points. */
  onFocusAt: (depth: number) => void
}
