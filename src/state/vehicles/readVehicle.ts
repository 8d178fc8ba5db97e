/*
 * Checks a vehicle document against a tree of readers and returns the result under the same type.
 * Smaller readers for renewals, insurance, trouble codes, positions and statistics are built
 * first, since the table of the vehicle's members at the end takes them as values. The exported
 * function stands above that table, which works because it reads the table when it is called,
 * after the module has loaded.
 */
import {isPlainObject} from 'es-toolkit'

import {flag, list, needed, number, orNull, readMembers, record, table, text} from '../readers'
import type {
  FixDocument,
  InsuranceDocument,
  ProvisioningDocument,
  RenewalDocument,
  StatsDocument,
  TroubleCode,
  VehicleDocument,
} from './vehicleDocument'

/** Removes members of the wrong type, which would crash the application where they are used. The vehicle itself
 * stays: without it, the user would think that it was removed. */
export const readVehicle = (document: VehicleDocument): VehicleDocument =>
  readMembers(document, vehicle) as VehicleDocument

/**
 * Serves both the vehicle's reminders and the reminder inside its insurance, so a change here
 * affects both.
 */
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

/** A position needs both coordinates. */
function fix(value: unknown) {
  // The fallback lets null and undefined be destructured; both then fail the check below and give
  // undefined.
  const {geometry, properties} = (value ?? {}) as Partial<FixDocument>
  // The optional call covers coordinates that are not a list, such as a string, which has no
  // every. Number.isFinite converts nothing, so ['41', -87] fails, while [-87, 41] passes if
  // properties is an object.
  const isWhole = geometry?.coordinates?.every?.(Number.isFinite) && isPlainObject(properties)
  return isWhole ? (value as FixDocument) : undefined
}

const stats = record<StatsDocument>({
  lastUpdated: text,
  isRunning: flag,
  localOffset: text,
  location: record({
    lastUpdated: text,
    value: record({lat: number, lon: number, heading: number, address: orNull(text)}),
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

const vehicle = {
  _id: text,
  nickName: text,
  model: record({year: number, make: text, name: text}),
  primaryUser: record({userId: needed(text)}),
  vin: text,
  vinNotDecodable: flag,
  bodyType: text,
  standardEngine: text,
  licensePlate: record({number: text, state: text}),
  photos: record({preview: text}),
  userPhoto: record({Key: text}),
  avatar: record({
    templateUrl: needed(text),
    foregroundColor: needed(text),
    backgroundColor: needed(text),
  }),
  // Holds either a plain text or a record of the device. The device reader gets the value only if
  // the text reader gives null or undefined.
  imei: (value: unknown) => text(value) ?? device(value),
  deviceProvisioning: record<ProvisioningDocument>({
    _id: text,
    step: text,
    history: list(value => value),
  }),
  unviewedMessageCounts: table(number),
  impactEvents: list(record({_id: needed(text), viewed: flag})),
  reminders: table(renewal),
  insurance,
  stats,
}
