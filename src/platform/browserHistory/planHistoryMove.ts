import type {HistoryPlace} from './browserHistory.types'

/** What must be known about an earlier place to recognise it. */
export type HistoryStep = Pick<HistoryPlace, 'depth' | 'subject' | 'owner'>

type Move = {to: 'earlier'; entries: number} | {to: 'next' | 'same'; trail: readonly HistoryStep[]}

/** Decides how the tab's history gets to the place that is shown now. `trail` holds its steps, the latest last.
 * Steps to screens that the application has closed by itself are taken back, so that every press of the
 * browser's back button has an effect. */
export function planHistoryMove(
  trail: readonly HistoryStep[],
  {depth, subject, owner}: HistoryStep,
): Move {
  const place = {depth, subject, owner}
  const remaining = trail.some(step => step.owner !== owner)
    ? 0
    : trail.findLastIndex(step => step.depth <= depth) + 1
  if (remaining < trail.length) return {to: 'earlier', entries: trail.length - remaining}

  const last = trail.at(-1)
  const isNew =
    !last || depth > last.depth || (depth === 0 && subject !== null && subject !== last.subject)
  // As long as nothing was shown, there is nothing to go back to.
  const wasEmpty = last?.depth === 0 && last.subject === null
  return isNew && !wasEmpty
    ? {to: 'next', trail: [...trail, place]}
    : {to: 'same', trail: [...trail.slice(0, -1), place]}
}
