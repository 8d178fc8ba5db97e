import type {BrowserHistory, HistoryPlace} from './browserHistory.types'
import {planHistoryMove, type Step} from './planHistoryMove'

/** What an entry of the tab's history says. The lowest one has no steps: from there the user leaves. */
interface Entry {
  trail: readonly Step[]
  place: HistoryPlace
}

/** Until the application has told of a place, the address stays as it is, to be followed by the next start. */
const unknown: HistoryPlace = {address: '', depth: 0, subject: null, owner: null, content: ''}

let place = unknown
let written: HistoryPlace | undefined
let trail = readEntry()?.trail ?? []
/** The browser is on its way to another entry, or the application to what that one holds. */
let isOnTheWay = false
let isLeaving = false
let answerPress = () => false
let showAgain: (earlier: HistoryPlace) => Promise<void> = async () => {}

function readEntry(): Entry | undefined {
  return history.state?.trail ? history.state : undefined
}

function write(method: 'pushState' | 'replaceState', steps: readonly Step[]) {
  trail = steps
  written = place
  history[method]({trail, place} satisfies Entry, '', place.address || undefined)
}

/** Brings the history to where the application is. */
export function updateHistory() {
  // After a reload the history is right, and the application has yet to say where it is.
  const isStarting = place === unknown && trail.length > 0
  if (isOnTheWay || isStarting) return
  const move = planHistoryMove(trail, place)
  if (move.to === 'earlier') {
    isOnTheWay = true
    history.go(-move.entries)
  } else if (move.to === 'next') {
    // The link that the page was opened with must not be followed again from the lowest entry.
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
    // What could not be shown any more is forgotten: a step to the next entry would catch the user here.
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

/** Says who closes what lies on top when the user presses the back button, and answers false for nothing. */
export function setBackPressHandler(answer: () => boolean) {
  answerPress = answer
}

window.addEventListener('popstate', () => {
  const stepsBefore = trail.length
  const entry = readEntry()
  trail = entry?.trail ?? []
  written = undefined
  isLeaving = false
  if (isOnTheWay) isOnTheWay = false
  else if (entry && trail.length !== stepsBefore - 1) return void returnTo(entry.place)
  else if (!answerPress()) goBackInBrowser()
  if (!isLeaving) updateHistory()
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
