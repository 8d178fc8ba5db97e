import type {HistoryPlace} from './browserHistory.types'

/** What has to be known of an earlier place to find the way back to it. */
export type Step = Pick<HistoryPlace, 'depth' | 'subject' | 'owner'>

type Move = {to: 'earlier'; entries: number} | {to: 'next' | 'same'; trail: readonly Step[]}

/** How the history of a tab, the latest step last, comes to end with the place that is shown. What the application
 * has closed by itself is gone back, so that no press of the browser's button remains without an effect. */
export function planHistoryMove(trail: readonly Step[], {depth, subject, owner}: Step): Move {
  const place = {depth, subject, owner}
  const remaining = trail.some(step => step.owner !== owner)
    ? 0
    : trail.findLastIndex(step => step.depth <= depth) + 1
  if (remaining < trail.length) return {to: 'earlier', entries: trail.length - remaining}

  const last = trail.at(-1)
  const isNew =
    !last || depth > last.depth || (depth === 0 && subject !== null && subject !== last.subject)
  // Before anything was there to be seen, there is nothing to go back to.
  const wasEmpty = last?.depth === 0 && last.subject === null
  return isNew && !wasEmpty
    ? {to: 'next', trail: [...trail, place]}
    : {to: 'same', trail: [...trail.slice(0, -1), place]}
}
