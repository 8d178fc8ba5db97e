import {isPlainObject, mapValues, omitBy, pick, pickBy} from 'es-toolkit'

/** Returns a value of one type, and undefined for any other value. The service sends null for what it does not
 * know, which is no value either. */
export type Reader<Value> = (value: unknown) => Value | undefined

const MISSING = Symbol('missing')

type MemberReader = (value: unknown) => unknown
type Members = Readonly<Record<string, MemberReader>>
type PlainObject = Readonly<Record<string, unknown>>

/** The type that a reader returns: `type Trip = Read<typeof Trip>`. */
export type Read<Taken extends MemberReader> = Exclude<
  ReturnType<Taken>,
  typeof MISSING | undefined
>

/** For a function that names each member of what it makes. The compiler asks for the optional ones too, so that none is
 * read and then left out. */
export type Complete<Shape> = {[Member in keyof Required<Shape>]: Shape[Member]}

type OptionalName<Readers extends Members> = {
  [Name in keyof Readers]: undefined extends ReturnType<Readers[Name]> ? Name : never
}[keyof Readers]

type Document<Readers extends Members> = {
  [Name in keyof Readers as Name extends OptionalName<Readers> ? never : Name]: Read<Readers[Name]>
} & {
  [Name in keyof Readers as Name extends OptionalName<Readers> ? Name : never]?: Read<Readers[Name]>
} extends infer Merged
  ? {[Name in keyof Merged]: Merged[Name]}
  : never

export const text = <Text extends string = string>(value: unknown) =>
  (typeof value === 'number' ? String(value) : typeof value === 'string' ? value : undefined) as
    | Text
    | undefined

/** A text that tells a moment. Whatever form it came in, it has one that can be formatted, and compared as a text. */
export function moment(value: unknown) {
  // Browsers take any number for a date, such as "0".
  if (typeof value !== 'string' || !/\d{4}/.test(value)) return undefined
  const time = Date.parse(value)
  if (Number.isNaN(time)) return undefined
  const told = new Date(time).toISOString()
  // A day without a time is the same in every time zone.
  return told.startsWith(value) ? value : told
}

export function number(value: unknown) {
  const read = typeof value === 'string' ? Number.parseFloat(value) : value
  return typeof read === 'number' && Number.isFinite(read) ? read : undefined
}

/** Every value can be tested for truth, except that the text "false" is none. */
export const flag = (value: unknown) =>
  value === null ? undefined : value === 'false' ? false : (value as boolean | undefined)

/** Accepts only the given values. */
export const oneOf =
  <const Value>(values: readonly Value[]): Reader<Value> =>
  value =>
    values.find(known => known === value)

/** For a member without which its record is nothing: a list leaves such a record out. */
export const needed =
  <Value>(read: Reader<Value>) =>
  (value: unknown) => {
    const taken = read(value)
    return taken === undefined ? MISSING : taken
  }

/** For a member that may be missing, but that spoils its record if it cannot be read. */
export const decisive =
  <Value>(read: Reader<Value>) =>
  (value: unknown) =>
    value == null ? undefined : needed(read)(value)

/** For a member that is always there, such as an empty list. */
export const or =
  <Value>(read: Reader<Value>, otherwise: NoInfer<Value>) =>
  (value: unknown): Value =>
    read(value) ?? otherwise

/** For what comes in two forms. */
export const either =
  <One, Other>(one: Reader<One>, other: Reader<Other>): Reader<One | Other> =>
  value =>
    one(value) ?? other(value)

/** For a member where null removes what was there before. */
export const orNull =
  <Value>(read: Reader<Value>): Reader<Value | null> =>
  value =>
    value === null ? null : read(value)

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

/** Reads the members of a record, and keeps those that are not listed. The same record is returned if all are
 * valid, and undefined if a needed one is missing. */
export function readMembers(document: object, readers: Members): object | undefined {
  const members = document as PlainObject
  const changes: Record<string, unknown> = {}
  for (const member in readers) {
    const value = members[member]
    const read = readers[member]!(value)
    if (read === MISSING) return undefined
    if (read !== value) changes[member] = read
  }
  return Object.keys(changes).length > 0
    ? omitBy({...document, ...changes}, value => value === undefined)
    : document
}

interface RecordReader<Whole> extends Reader<Whole> {
  members: Members
}

/** Reads a record. Its type follows from the readers of its members. */
export const record = <Readers extends Members>(
  members: Readers,
): RecordReader<Document<Readers>> =>
  Object.assign(
    once(value =>
      isPlainObject(value)
        ? (readMembers(value, members) as Document<Readers> | undefined)
        : undefined,
    ),
    {members},
  )

/** For what is merged into a known record. It lacks the members that have not changed, also needed ones. */
export const partOf =
  <Whole>({members}: RecordReader<Whole>): Reader<Partial<Whole>> =>
  value => {
    if (!isPlainObject(value)) return undefined
    const told = pick(members, Object.keys(value))
    return readMembers(value, mapValues(told, partly)) as Partial<Whole> | undefined
  }

const partly = (read: MemberReader) => (isRecordReader(read) ? partOf(read) : read)

const isRecordReader = (read: MemberReader): read is RecordReader<unknown> => 'members' in read

const degrees =
  (most: number): Reader<number> =>
  value => {
    const read = number(value)
    return read !== undefined && Math.abs(read) <= most ? read : undefined
  }
/** Some devices tell 91 and 181 while they have no position. */
export const latitude = degrees(90)
export const longitude = degrees(180)

/** The service writes a place in several ways. */
function nameCoordinates(place: unknown): unknown {
  if (Array.isArray(place)) return {latitude: place[0], longitude: place[1]}
  if (!isPlainObject(place) || ('latitude' in place && 'longitude' in place)) return place
  const {lat, latitude = lat, lng, lon, longitude = lng ?? lon, ...others} = place as PlainObject
  return {...others, latitude, longitude}
}

/** A place with further members. It has both coordinates, or is none. */
export function coordinateWith<Others extends Members>(others: Others) {
  const read = record({latitude: needed(latitude), longitude: needed(longitude), ...others})
  return (value: unknown) => read(nameCoordinates(value))
}

export const coordinate = coordinateWith({})

export const list = <Item>(read: Reader<Item>): Reader<readonly Item[]> =>
  once(value => {
    if (!Array.isArray(value)) return undefined
    const items = value.map(item => read(item))
    return items.every((item, index) => item === value[index])
      ? value
      : items.filter(item => item !== undefined)
  })

/** For items that are told by their number in the list: what cannot be read is null there. */
export const listWithGaps = <Item>(read: Reader<Item>) => list(item => read(item) ?? null)

/** A list without items counts as missing. */
export const filled =
  <Item>(read: Reader<readonly Item[]>): Reader<readonly Item[]> =>
  value => {
    const items = read(value)
    return items && items.length > 0 ? items : undefined
  }

/** A place on a map as a list of its two coordinates: the longitude first, unless the member says otherwise. */
export const position = (value: unknown) =>
  Array.isArray(value) && value.length >= 2 && value.every(Number.isFinite)
    ? (value as [number, number])
    : undefined

/** Where a vehicle was, as a list that begins with the longitude. */
export function vehiclePosition(value: unknown) {
  const read = position(value)
  return read && longitude(read[0]) !== undefined && latitude(read[1]) !== undefined
    ? read
    : undefined
}

export const table = <Item>(readItem: Reader<Item>): Reader<Record<string, Item>> =>
  once(value => {
    if (!isPlainObject(value)) return undefined
    const items = value as Record<string, Item>
    const read = mapValues(items, readItem)
    const isWhole = Object.entries(read).every(([name, item]) => item === items[name])
    return isWhole ? items : (pickBy(read, item => item !== undefined) as Record<string, Item>)
  })
