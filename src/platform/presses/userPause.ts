import {delay} from 'es-toolkit'

/** In milliseconds. */
const PAUSE = 1000

let lastInput = Number.NEGATIVE_INFINITY

/** To be called with each touch, key and change of a text. */
export const noteInput = () => {
  lastInput = performance.now()
}

/** Resolves once the user has neither pressed nor typed anything for a while. */
export async function userPause(): Promise<void> {
  for (let left = PAUSE; left > 0; ) {
    left = lastInput + PAUSE - performance.now()
    if (left > 0) await delay(left)
  }
}
