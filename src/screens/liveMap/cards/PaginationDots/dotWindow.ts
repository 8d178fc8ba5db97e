/** So many dots are seen at a time. */
export const WINDOW_LENGTH = 5

const EDGE_SCALE = 0.65

const within = (window: number, count: number) => {
  'worklet'
  return Math.max(0, Math.min(count - WINDOW_LENGTH, window))
}

/** The first dot that is seen when the strip opens at a card. */
export const firstWindow = (current: number, count: number) => {
  'worklet'
  return within(current - 3, count)
}

/** The first dot that is seen after the current card has changed. The window moves only when the card
 * has come to its edge, so that the dot runs along the row as the cards do. */
export const nextWindow = (window: number, before: number, current: number, count: number) => {
  'worklet'
  const hasJumped = Math.abs(current - before) > 1
  // A new vehicle can become the current one before the window has room for its dot.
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

/** How a dot is seen through the window: small at an edge beyond which there are more. A window between
 * two places, as it glides from one to the other, gives a look between theirs. */
export const lookThrough = (window: number, index: number, count: number): Look => {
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
