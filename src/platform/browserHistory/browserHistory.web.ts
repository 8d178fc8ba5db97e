import {isEqual} from 'es-toolkit'

import type {BrowserHistory, HistoryPlace} from './browserHistory.types'
import {type HistoryStep, planHistoryMove} from './planHistoryMove'

/** An entry of the tab's history. The first one has no steps: going back from it leaves the application. */
interface Entry {
  trail: readonly HistoryStep[]
  place: HistoryPlace
}

/** Until the application records its first place, the address stays unchanged for the next start to follow. */
const unknown: HistoryPlace = {address: '', depth: 0, subject: null, owner: null, content: ''}

let place = unknown
let written: HistoryPlace | undefined
let trail = readEntry()?.trail ?? []
/** True while the browser goes to another entry, or the application opens the screens of that entry. */
let isOnTheWay = false
let isLeaving = false
/** Safari's Back skips entries that were added before anybody has touched the page. */
let isTouched = false
let answerPress = () => false
let showAgain: (earlier: HistoryPlace) => Promise<void> = async () => {}

function readEntry(): Entry | undefined {
  return history.state?.trail ? history.state : undefined
}

function write(method: 'pushState' | 'replaceState', steps: readonly HistoryStep[]) {
  trail = steps
  written = place
  history[method]({trail, place} satisfies Entry, '', place.address || undefined)
}

/** Brings the browser's history in line with the recorded place. `left` is the entry that a press of Back has just
 * left. */
function updateHistory(left?: readonly HistoryStep[]) {
  // At first, the entry holds the place that was shown before a reload.
  const isStarting = place === unknown && (trail.length > 0 || !isTouched)
  if (isOnTheWay || isStarting) return
  const move = planHistoryMove(trail, place)
  if (move.to === 'earlier') {
    isOnTheWay = true
    history.go(-move.entries)
  } else if (move.to === 'next' && isEqual(move.trail, left)) {
    // The press has closed something that had no entry of its own. Safari's Back would skip a new one.
    isOnTheWay = true
    history.go(1)
  } else if (trail.length === 0 && !isTouched) {
    if (place !== written) write('replaceState', [])
  } else if (move.to === 'next') {
    // Otherwise going back to the first entry would follow the link that the page was opened with again.
    if (trail.length === 0) write('replaceState', [])
    write('pushState', move.trail)
  } else if (place !== written) write('replaceState', move.trail)
}

async function returnTo(earlier: HistoryPlace) {
  if (earlier.owner !== place.owner) return updateHistory()
  isOnTheWay = true
  try {
    await showAgain(earlier)
  } finally {
    isOnTheWay = false
    // The place may no longer exist. Without a subject, the next step back does not lead here again.
    trail = trail.map((step, at) => (at === trail.length - 1 ? {...step, subject: null} : step))
    updateHistory()
  }
}

/** Leaves a press of the back button to the browser, when the application has nothing to close. */
export function goBackInBrowser() {
  const entry = readEntry()
  if (entry && trail.length > 0) return void returnTo(entry.place)
  isLeaving = true
  history.back()
}

/** Sets the handler for the back button. It closes what lies on top, and returns false if there is nothing to
 * close. */
export function setBackPressHandler(answer: () => boolean) {
  answerPress = answer
}

function noteTouch() {
  isTouched = true
  // A press of Back may have led to the first entry, and found no other page before it.
  updateHistory()
}
const touches = ['mousedown', 'touchend', 'keydown', 'click'] as const
for (const type of touches) window.addEventListener(type, noteTouch, true)

window.addEventListener('popstate', () => {
  const left = trail
  const entry = readEntry()
  trail = entry?.trail ?? []
  written = undefined
  isLeaving = false
  if (isOnTheWay) isOnTheWay = false
  else if (entry && trail.length !== left.length - 1) return void returnTo(entry.place)
  else if (!answerPress()) goBackInBrowser()
  if (!isLeaving) updateHistory(left)
})

export const browserHistory: BrowserHistory = {
  readStoredPlace() {
    const kept = readEntry()?.place
    return kept?.content ? kept : null
  },
  setPlace(next) {
    place = next
    updateHistory()
  },
  onReturn(show) {
    showAgain = show
  },
  forget() {
    isOnTheWay = true
    history.replaceState(null, '', place === unknown ? undefined : '/')
  },
}
