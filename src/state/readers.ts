import {isPlainObject, mapValues, pickBy} from 'es-toolkit'

/** Returns a value of one type, and undefined for any other value. */
export type Reader<Value> = (value: unknown) => Value | undefined

export type Readers<Document> = {[Member in keyof Document]-?: Reader<Document[Member]>}

/** Reads the members of a record. The same record is returned if all are valid. */
export function readMembers<Document extends object>(
  document: Document,
  readers: Readers<Document>,
) {
  const changes: Partial<Document> = {}
  for (const member in readers) {
    const value = document[member]
    // The service sends null for unknown values.
    if (value === undefined || value === null) continue
    const read = readers[member](value)
    if (read !== value) changes[member] = read
  }
  return Object.keys(changes).length > 0 ? {...document, ...changes} : document
}

/** Accepts only the given values. */
export const oneOf =
  <Value>(values: readonly Value[]): Reader<Value> =>
  value =>
    values.find(known => known === value)

/** Every value can be tested for truth. */
export const flag = (value: unknown) => value as boolean

export const text = <Text extends string>(value: unknown) =>
  (typeof value === 'number' ? String(value) : typeof value === 'string' ? value : undefined) as
    | Text
    | undefined

export function number(value: unknown) {
  const read = typeof value === 'string' ? Number.parseFloat(value) : value
  return typeof read === 'number' && Number.isFinite(read) ? read : undefined
}

/** Remembers the last result: live reports change little of a document, many times a second. */
function once<Value extends object>(read: Reader<Value>): Reader<Value> {
  const known = new WeakSet<object>()
  return value => {
    if (typeof value !== 'object' || value === null) return undefined
    if (known.has(value)) return value as Value
    const taken = read(value)
    if (taken) known.add(taken)
    return taken
  }
}

export const record = <Document extends object>(readers: Readers<Document>): Reader<Document> =>
  once(value => (isPlainObject(value) ? readMembers(value as Document, readers) : undefined))

export const list = <Item>(read: Reader<Item>): Reader<Item[]> =>
  once(value => {
    if (!Array.isArray(value)) return undefined
    const items = value.map(read)
    return items.every((item, index) => item === value[index])
      ? value
      : items.filter(item => item !== undefined)
  })

export const table = <Item>(readItem: Reader<Item>): Reader<Record<string, Item>> =>
  once(value => {
    if (!isPlainObject(value)) return undefined
    const items = value as Record<string, Item>
    const read = mapValues(items, readItem)
    const isWhole = Object.entries(read).every(([name, item]) => item === items[name])
    return isWhole ? items : (pickBy(read, item => item !== undefined) as Record<string, Item>)
  })
