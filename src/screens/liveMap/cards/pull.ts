interface Moment {
  /** Of the cards, in points. */
  height: number
  /** Above it, they have been pulled up. */
  limit: number
}

type Pull = 'none' | 'up' | 'over'

/** Follows a pull at the cards from one moment to the next. It is over when they fall back. */
export function followPull(pull: Pull, {height, limit}: Moment, before: Moment | null): Pull {
  'worklet'
  // When a vehicle goes, the cards may need less height. They fall to it, and nobody has pulled them.
  if (before?.limit !== limit) return 'none'
  if (height > limit) return before.height > limit ? pull : 'up'
  return pull === 'up' ? 'over' : 'none'
}
