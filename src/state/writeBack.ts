import {isEqual, isPlainObject, omit, pickBy} from 'es-toolkit'

import type {Reader} from './readers'

type Members = Readonly<Record<string, unknown>>

const SENT = Symbol('as the service has sent it')

/** For a record that is sent back whole. Since a reader leaves out what it cannot read, the record remembers how the
 * service has sent it, and so does each copy that is made of it. */
export const sentWhole =
  <Kept extends object>(read: Reader<Kept>): Reader<Kept> =>
  value => {
    const taken = read(value)
    return taken && taken !== value ? {...taken, [SENT]: value} : taken
  }

/** Undefined if all of it could be read. */
export const asSent = (record: object | undefined) => record && (record as {[SENT]?: Members})[SENT]

/** The record with what the user has changed, and all else as the service had sent it. */
export function writeBack<Kept extends object>(read: Reader<Kept>, changed: Kept): Kept {
  const sent = asSent(changed)
  if (!sent) return changed
  const before = read(sent) as Members
  return {
    ...sent,
    ...pickBy(changed as Members, (value, name) => !isEqual(value, before[name])),
  } as Kept
}

/** For a list in which the service numbers the records itself. */
export const withoutIds = (items: unknown) =>
  Array.isArray(items)
    ? items.map((item: unknown) => (isPlainObject(item) ? omit(item, ['_id']) : item))
    : items
