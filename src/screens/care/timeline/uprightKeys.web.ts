import type {KeyboardEvent} from 'react'

/** How far each key scrolls up, in heights of the list. */
const steps: Record<string, number> = {
  ArrowUp: 0.1,
  ArrowDown: -0.1,
  PageUp: 0.9,
  PageDown: -0.9,
  Home: 1e6,
  End: -1e6,
}

/** In an inverted list, a browser scrolls against the direction of the keys. This corrects it. */
export const uprightKeys: object = {
  onKeyDown(event: KeyboardEvent<HTMLElement>) {
    const step = steps[event.key]
    if (!step) return
    event.preventDefault()
    const list = event.currentTarget
    list.scrollTop += step * list.clientHeight
  },
}
