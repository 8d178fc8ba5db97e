import {isEqual, pickBy} from 'es-toolkit'

interface Edits<Values> {
  /** What the user began with. */
  before: Values
  after: Values
  newest: Values
}

/** Lays what the user has changed over the newest values: of the rest, others may know more by now. */
export const layEdits = <Values extends object>({
  before,
  after,
  newest,
}: Edits<Values>): Values => ({
  ...newest,
  ...pickBy(after, (value, field) => !isEqual(value, before[field as keyof Values])),
})
