interface Size {
  width: number
  height: number
}

/** Where a control is in the window. */
export type Anchor = Size & {x: number; y: number}

export interface SheetPlacement {
  position: 'absolute'
  left: number
  width: number
  maxHeight: number
  /** The distance of the sheet's upper edge from that of the window, or of the lower edges. */
  top?: number
  bottom?: number
}

const WIDTH = 320
const GAP = 8

/** Below the control that opened the sheet, or above it where that leaves more room. The system's own bar covers the
 * lower edge of the window. */
export function besideAnchor(anchor: Anchor, window: Size, barHeight: number): SheetPlacement {
  const centred = anchor.x + anchor.width / 2 - WIDTH / 2
  const below = window.height - barHeight - anchor.y - anchor.height
  const isBelow = below >= anchor.y
  return {
    position: 'absolute',
    left: Math.max(GAP, Math.min(centred, window.width - WIDTH - GAP)),
    width: WIDTH,
    maxHeight: (isBelow ? below : anchor.y) - GAP,
    ...(isBelow ? {top: anchor.y + anchor.height} : {bottom: window.height - anchor.y}),
  }
}
