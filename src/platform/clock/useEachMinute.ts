import {useSyncExternalStore} from 'react'

import {now} from './clock'

const MINUTE = 60_000
/** A phone stops the timers of an application in the background: after its return, the next look is near. */
const LOOKS_EVERY = 5000

/** As the phone's clock shows it, also in another time zone. */
const minute = () => Math.floor(now() / MINUTE) - new Date(now()).getTimezoneOffset()

const listeners = new Set<() => void>()
let looks: ReturnType<typeof setInterval>
/** Read only now and then: a minute may end while something is drawn. */
let shown = 0

function look() {
  shown = minute()
  for (const listener of listeners) listener()
}

/** One timer serves all: a trip can have hundreds of events. */
function watch(listener: () => void) {
  if (listeners.size === 0) looks = setInterval(look, LOOKS_EVERY)
  listeners.add(listener)
  return () => {
    listeners.delete(listener)
    if (listeners.size === 0) clearInterval(looks)
  }
}

/** Draws the caller again with each minute: "5 minutes ago" and "Today" do not stay true. */
export const useEachMinute = () => useSyncExternalStore(watch, () => shown)
