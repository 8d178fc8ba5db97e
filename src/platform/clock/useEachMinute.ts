import {useSyncExternalStore} from 'react'

import {now} from './clock'

const MINUTE = 60_000
/** A phone stops the timers of an application in the background: after its return, the next look is near. */
const LOOKS_EVERY = 5000

const minute = () => Math.floor(now() / MINUTE)

function watch(onLook: () => void) {
  const looks = setInterval(onLook, LOOKS_EVERY)
  return () => clearInterval(looks)
}

/** Draws the caller again with each minute: "5 minutes ago" and "Today" do not stay true. */
export const useEachMinute = () => useSyncExternalStore(watch, minute, minute)
