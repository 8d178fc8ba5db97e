import {isEqual, pickBy} from 'es-toolkit'

interface Edits<Values> {
  /** The values that the form began with. */
  before: Values
  after: Values
  newest: Values
}

/** What was absent is as before once the user has emptied the field again, or switched it off. The same choices are as
 * before in whatever order he has made them. */
function given(value: unknown) {
  if (value === '' || value === false || value === null) return undefined
  const areChoices = Array.isArray(value) && value.every(choice => typeof choice === 'string')
  return areChoices ? new Set(value) : value
}

/** What the user has changed. */
export const findEdits = <Values extends object>({
  before,
  after,
}: Pick<Edits<Values>, 'before' | 'after'>): Partial<Values> =>
  pickBy(after, (value, field) => !isEqual(given(value), given(before[field as keyof Values])))

/** Applies the user's changes to the newest values, so that changes made elsewhere are kept. */
export const applyEdits = <Values extends object>({
  before,
  after,
  newest,
}: Edits<Values>): Values => ({
  ...newest,
  ...findEdits({before, after}),
})
