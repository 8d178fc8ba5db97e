interface Moment {
  /** The height of the cards, in points. */
  height: number
  /** Above this height, the cards have been pulled up. */
  limit: number
}

type Pull = 'none' | 'up' | 'over'

/** The next state of a pull at the cards. It ends when they fall back. */
export function followPull(pull: Pull, {height, limit}: Moment, before: Moment | null): Pull {
  'worklet'
  // When a vehicle is removed, the cards may need less height and fall to it, although nobody has pulled them.
  if (before?.limit !== limit) return 'none'
  if (height > limit) return before.height > limit ? pull : 'up'
  return pull === 'up' ? 'over' : 'none'
}
