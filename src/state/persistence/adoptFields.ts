import {isPlainObject, mapValues} from 'es-toolkit'

export type Fields = Readonly<Record<string, unknown>>

/** Replaces fields of a slice by the stored ones. Stored values of another type are ignored. A record keeps the
 * members that the stored one lacks, since the code relies on them. */
export const adoptFields = (present: Fields, stored: Fields): Fields => ({
  ...present,
  ...mapValues(stored, (value, name) => adopt(present[name], value)),
})

function adopt(present: unknown, stored: unknown) {
  if (!isAlike(present, stored)) return present
  if (!isPlainObject(present) || !isPlainObject(stored)) return stored
  const kept = Object.entries(present).filter(([name, value]) => !isAlike(value, stored[name]))
  return {...present, ...stored, ...Object.fromEntries(kept)}
}

/** Nothing is known yet of what a value will be that is null at first. */
const isAlike = (present: unknown, stored: unknown) =>
  stored !== undefined &&
  (present === null || present === undefined || kindOf(present) === kindOf(stored))

const kindOf = (value: unknown) =>
  value === null ? 'nothing' : Array.isArray(value) ? 'list' : typeof value
