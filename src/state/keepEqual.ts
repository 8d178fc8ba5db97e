import {isEqual} from 'es-toolkit'

/** While the user looks at a driving vehicle much is fetched again every few seconds, and mostly says the
 * same. What is drawn from it hangs on its identity. */
export const keepEqual = <Value>(before: Value | undefined, next: Value) =>
  before !== undefined && isEqual(before, next) ? before : next
