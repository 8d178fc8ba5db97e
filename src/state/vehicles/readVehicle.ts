import {isPlainObject, mapValues, pickBy} from 'es-toolkit'

import type {
  FixDocument,
  InsuranceDocument,
  ProvisioningDocument,
  RenewalDocument,
  StatsDocument,
  TroubleCode,
  VehicleDocument,
} from './vehicleDocument'

/** Takes a value of one kind. Of any other it makes nothing. */
type Reader<Value> = (value: unknown) => Value | undefined

type Readers<Document> = {[Member in keyof Document]-?: Reader<Document[Member]>}

/** A member of another kind would end the application wherever it is drawn or counted with. It is left out, and the
 * vehicle stays: one that is missing would look as if somebody had taken it away. */
export const readVehicle = (document: VehicleDocument): VehicleDocument =>
  readMembers(document, vehicle)

/** What holds nothing of another kind stays the same record. */
function readMembers<Document extends object>(document: Document, readers: Readers<Document>) {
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

/** Anything can be asked whether it is so. */
const flag = (value: unknown) => value as boolean

const text = <Text extends string>(value: unknown) =>
  (typeof value === 'number' ? String(value) : typeof value === 'string' ? value : undefined) as
    | Text
    | undefined

function number(value: unknown) {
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

const record = <Document extends object>(readers: Readers<Document>): Reader<Document> =>
  once(value => (isPlainObject(value) ? readMembers(value as Document, readers) : undefined))

const list = <Item>(read: Reader<Item>): Reader<Item[]> =>
  once(value => {
    if (!Array.isArray(value)) return undefined
    const items = value.map(read)
    return items.every((item, index) => item === value[index])
      ? value
      : items.filter(item => item !== undefined)
  })

const table = <Item>(readItem: Reader<Item>): Reader<Record<string, Item>> =>
  once(value => {
    if (!isPlainObject(value)) return undefined
    const items = value as Record<string, Item>
    const read = mapValues(items, readItem)
    const isWhole = Object.entries(read).every(([name, item]) => item === items[name])
    return isWhole ? items : (pickBy(read, item => item !== undefined) as Record<string, Item>)
  })

const renewal = record<RenewalDocument>({
  name: text,
  set_at: text,
  event_at: text,
  active: flag,
  lead_value: number,
  lead_period: text,
  status: text,
})

const insurance = record<InsuranceDocument>({
  company: text,
  start: text,
  expiration: text,
  policy_number: text,
  agent_name: text,
  agent_phone: text,
  insured_name: text,
  logoUrl: text,
  reminder: renewal,
})

const troubleCode = record<TroubleCode>({code: text, name: list(text)})

/** Without all of it a position cannot be drawn. */
function fix(value: unknown) {
  const {geometry, properties} = (value ?? {}) as Partial<FixDocument>
  const isWhole = geometry?.coordinates?.every?.(Number.isFinite) && isPlainObject(properties)
  return isWhole ? (value as FixDocument) : undefined
}

const stats = record<StatsDocument>({
  lastUpdated: text,
  isRunning: flag,
  localOffset: text,
  location: record({
    lastUpdated: text,
    value: record({lat: number, lon: number, heading: number, address: text}),
  }),
  locationHistory: record({lastUpdated: text, value: list(fix)}),
  speed: record({value: number}),
  odometer: record({
    computed: number,
    telematic: record({isTrueVehicleOdometer: flag, odometerOffset: number}),
    manual: record({needsUpdate: flag, lastUpdated: text}),
  }),
  battery: record({status: text, lastUpdated: text}),
  fuelLevel: record({value: number, lastUpdated: text}),
  mil: record({qualifiedDtcList: list(troubleCode), lastUpdated: text}),
  reportedPids: record({value: list(text)}),
  deviceInformation: record({realTimeDataIntervalMs: number}),
})

const device = record({
  imei: text,
  roadSide: record({memberNumber: text}),
  subscription: record({status: text}),
})

const vehicle: Readers<VehicleDocument> = {
  _id: text,
  nickName: text,
  model: record({year: number, make: text, name: text}),
  primaryUser: record({userId: text}),
  vin: text,
  vinNotDecodable: flag,
  bodyType: text,
  standardEngine: text,
  licensePlate: record({number: text, state: text}),
  photos: record({preview: text}),
  userPhoto: record({Key: text}),
  avatar: record({templateUrl: text, foregroundColor: text, backgroundColor: text}),
  imei: value => text<string>(value) ?? device(value),
  deviceProvisioning: record<ProvisioningDocument>({
    _id: text,
    step: text,
    history: list(value => value),
  }),
  unviewedMessageCounts: table(number),
  impactEvents: list(record({_id: text, viewed: flag})),
  reminders: table(renewal),
  insurance,
  stats,
}
