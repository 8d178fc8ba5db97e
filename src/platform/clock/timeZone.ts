import {appState} from '../appState/appState'
import {createObservable} from '../observable/createObservable'
import {now} from './clock'

const MINUTE = 60_000
const DAY = 24 * 60 * MINUTE

const readOffset = () => new Date(now()).getTimezoneOffset()
const offset = createObservable(readOffset())

/** Draws the caller again when the phone's clock has been set to another time zone, or its clocks have changed. */
export const useTimeZone = offset.useValue

/** Notices when the phone comes to another time zone. */
export function followTimeZone() {
  const look = () => {
    haveEngineLook()
    if (readOffset() !== offset.get()) offset.set(readOffset())
  }
  look()
  appState.onChange(state => {
    if (state === 'active') look()
  })
  setInterval(look, MINUTE)
}

/** The phones' engine is told of no change, and remembers the offset for the last 32 periods that it was asked for.
 * It forgets them, and reads the phone's time zone again, for more periods of years that nobody else asks for. */
function haveEngineLook() {
  for (let period = 0; period < 64; period++) new Date(period * 40 * DAY).getTimezoneOffset()
}
