/** The number of visible dots. */
export const WINDOW_LENGTH = 5

const EDGE_SCALE = 0.65

const within = (window: number, count: number) => {
  'worklet'
  return Math.max(0, Math.min(count - WINDOW_LENGTH, window))
}

/** The first visible dot when the strip opens at a card. */
export const firstWindow = (current: number, count: number) => {
  'worklet'
  return within(current - 3, count)
}

/** The first visible dot after a change of the current card. The window only moves when the current dot reaches
 * its edge, so that the dot follows the movement of the cards. */
export const nextWindow = (window: number, before: number, current: number, count: number) => {
  'worklet'
  const hasJumped = Math.abs(current - before) > 1
  // A new vehicle can become the current one before its dot is in the window.
  const isBeyond = current >= window + WINDOW_LENGTH
  if (hasJumped || isBeyond) return within(current >= before ? current - 3 : current - 1, count)
  if (current > before && current === window + WINDOW_LENGTH - 1) return within(window + 1, count)
  if (current < before && current === window) return within(window - 1, count)
  return within(window, count)
}

interface Look {
  scale: number
  opacity: number
}

const lookAt = (window: number, index: number, count: number): Look => {
  'worklet'
  const end = window + WINDOW_LENGTH - 1
  const hasMoreBeyond = (index <= window && index > 0) || (index >= end && index < count - 1)
  return {
    scale: hasMoreBeyond ? EDGE_SCALE : 1,
    opacity: index < window || index > end ? 0 : 1,
  }
}

/** The look of a dot: small at an edge beyond which there are more. While the window moves between two
 * positions, the look changes gradually. */
export const findDotLook = (window: number, index: number, count: number): Look => {
  'worklet'
  const place = Math.floor(window)
  const here = lookAt(place, index, count)
  const there = lookAt(place + 1, index, count)
  const way = window - place
  return {
    scale: here.scale + (there.scale - here.scale) * way,
    opacity: here.opacity + (there.opacity - here.opacity) * way,
  }
}
