import type {KeyboardEvent} from 'react'

/** How far up the keys lead, in heights of the list. */
const steps: Record<string, number> = {
  ArrowUp: 0.1,
  ArrowDown: -0.1,
  PageUp: 0.9,
  PageDown: -0.9,
  Home: 1e6,
  End: -1e6,
}

/** A browser moves a list that stands on its head against the direction of the keys. */
export const uprightKeys = {
  onKeyDown(event: KeyboardEvent<HTMLElement>) {
    const step = steps[event.key]
    if (!step) return
    event.preventDefault()
    const list = event.currentTarget
    list.scrollTop += step * list.clientHeight
  },
}
