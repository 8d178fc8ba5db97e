import {isEqual} from 'es-toolkit'

/** Returns the old value if the new one is equal. While a vehicle drives, much is fetched again every few
 * seconds and has rarely changed, and a new object would cause a new render. */
export const keepIfEqual = <Value>(before: Value | undefined, next: Value) =>
  before !== undefined && isEqual(before, next) ? before : next
