import {isEqual, pickBy} from 'es-toolkit'

interface Edits<Values> {
  /** The values that the form began with. */
  before: Values
  after: Values
  newest: Values
}

/** Applies the user's changes to the newest values, so that changes made elsewhere are kept. */
export const applyEdits = <Values extends object>({
  before,
  after,
  newest,
}: Edits<Values>): Values => ({
  ...newest,
  ...pickBy(after, (value, field) => !isEqual(value, before[field as keyof Values])),
})
