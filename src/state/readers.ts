import {isPlainObject, mapValues, pickBy} from 'es-toolkit'

/** Takes a value of one kind. Of any other it makes nothing. */
export type Reader<Value> = (value: unknown) => Value | undefined

export type Readers<Document> = {[Member in keyof Document]-?: Reader<Document[Member]>}

/** What holds nothing of another kind stays the same record. */
export function readMembers<Document extends object>(
  document: Document,
  readers: Readers<Document>,
) {
  const changes: Partial<Document> = {}
  for (const member in readers) {
    const value = document[member]
    // The service writes null for what it does not know.
    if (value === undefined || value === null) continue
    const read = readers[member](value)
    if (read !== value) changes[member] = read
  }
  return Object.keys(changes).length > 0 ? {...document, ...changes} : document
}

/** Takes only what is one of these. */
export const oneOf =
  <Value>(values: readonly Value[]): Reader<Value> =>
  value =>
    values.find(known => known === value)

/** Anything can be asked whether it is so. */
export const flag = (value: unknown) => value as boolean

export const text = <Text extends string>(value: unknown) =>
  (typeof value === 'number' ? String(value) : typeof value === 'string' ? value : undefined) as
    | Text
    | undefined

export function number(value: unknown) {
  const read = typeof value === 'string' ? Number.parseFloat(value) : value
  return typeof read === 'number' && Number.isFinite(read) ? read : undefined
}

/** Live reports leave most of a document as it is, and come many times a second. */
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
