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

/** A busy page hears late that the browser has gone to another entry, so the wait is counted in turns. */
const REST = {turns: 10, milliseconds: 50}

let place = unknown
let written: HistoryPlace | undefined
/** Of the entry at which the history stands, or to which the application has sent it. */
let trail = readEntry()?.trail ?? []
/** One for each time that the application sends the browser to another entry, until it has come to rest. */
let way: object | undefined
/** True while the application opens the screens of an entry. */
let isReturning = false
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
  if (way || isReturning || isStarting) return
  const move = planHistoryMove(trail, place)
  if (move.to === 'earlier') {
    go(-move.entries, trail.slice(0, -move.entries))
  } else if (move.to === 'next' && isEqual(move.trail, left?.slice(0, move.trail.length))) {
    // The press has closed something that had no entry of its own. Safari's Back would skip a new one.
    go(1, move.trail)
  } else if (trail.length === 0 && !isTouched) {
    if (place !== written) write('replaceState', [])
  } else if (move.to === 'next') {
    // Otherwise going back to the first entry would follow the link that the page was opened with again.
    if (trail.length === 0) write('replaceState', [])
    write('pushState', move.trail)
  } else if (place !== written) write('replaceState', move.trail)
}

function go(entries: number, steps: readonly HistoryStep[]) {
  const gone = {}
  way = gone
  trail = steps
  history.go(entries)
  const wait = (turns: number) => {
    if (way !== gone) return
    if (turns > 0) setTimeout(wait, REST.milliseconds, turns - 1)
    else rest()
  }
  wait(REST.turns)
}

/** The browser has not gone where it was sent. A press of Back at the same moment does that, and nobody is told. */
function rest() {
  const wanted = trail
  trail = readEntry()?.trail ?? []
  way = undefined
  if (trail.length < wanted.length) answer(wanted)
}

/** Answers a press of Back, which has led away from the entry with the given trail. */
function answer(left: readonly HistoryStep[]) {
  isLeaving = false
  if (!answerPress()) goBackInBrowser()
  if (!isLeaving) updateHistory(left)
}

async function returnTo(earlier: HistoryPlace) {
  if (earlier.owner !== place.owner) return updateHistory()
  isReturning = true
  try {
    await showAgain(earlier)
  } finally {
    isReturning = false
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
export function setBackPressHandler(handler: () => boolean) {
  answerPress = handler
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
  const wasSent = way !== undefined
  const entry = readEntry()
  trail = entry?.trail ?? []
  written = undefined
  way = undefined
  // What counts is where the history stands: a press of Back may have overtaken the application's own step.
  const isPress = wasSent ? trail.length < left.length : !entry || trail.length === left.length - 1
  if (isReturning) return
  if (isPress) answer(left)
  else if (wasSent) updateHistory()
  else if (entry) void returnTo(entry.place)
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
    isReturning = true
    history.replaceState(null, '', place === unknown ? undefined : '/')
  },
}
