import {isEqual, isNil, isPlainObject, mapValues, omit, pickBy} from 'es-toolkit'

import type {Reader} from './readers'

type Members = Readonly<Record<string, unknown>>

const SENT = Symbol('as the service has sent it')

/** For a record that is sent back. Since a reader leaves out what it cannot read, the record remembers how the
 * service has sent it, and so does each copy that is made of it. */
export const sentBack =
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

interface Bodies<Body> {
  sent: Members | undefined
  /** The body if the user had changed nothing. */
  before: Body
  after: Body
}

/** The same for a body with members of its own: it gets no others. */
export const keepUnchanged = <Body extends object>({sent, before, after}: Bodies<Body>) =>
  mapValues(after as Members, (value, name): unknown => {
    const [was, shown] = [sent?.[name], (before as Members)[name]]
    if (isNil(was)) return value
    return isPlainObject(was) && isPlainObject(shown) && isPlainObject(value)
      ? keepUnchanged({sent: was, before: shown, after: value})
      : isEqual(value, shown)
        ? was
        : value
  }) as Body

/** For a list in which the service numbers the records itself. */
export const withoutIds = (items: unknown) =>
  Array.isArray(items)
    ? items.map((item: unknown) => (isPlainObject(item) ? omit(item, ['_id']) : item))
    : items
