import {
  decisive,
  either,
  flag,
  latitude,
  list,
  longitude,
  moment,
  needed,
  number,
  or,
  orNull,
  partOf,
  type Read,
  record,
  table,
  text,
  vehiclePosition,
} from '../readers'
import {sentBack} from '../writeBack'

/** The emblem drawn for a vehicle; colours are "#rrggbb", and missing until the user has chosen them. */
const VehicleAvatar = record({
  templateUrl: text,
  foregroundColor: text,
  backgroundColor: text,
})
export type VehicleAvatar = Read<typeof VehicleAvatar>

export type LeadPeriod = 'day' | 'week' | 'month'
export type RenewalStatus = 'overdue' | 'upcoming' | 'pending'

const RenewalDocument = sentBack(
  record({
    name: text,
    set_at: moment,
    event_at: moment,
    active: flag,
    lead_value: number,
    lead_period: text<LeadPeriod>,
    status: text<RenewalStatus>,
  }),
)
export type RenewalDocument = Read<typeof RenewalDocument>

const InsuranceDocument = sentBack(
  record({
    company: text,
    start: moment,
    expiration: moment,
    policy_number: text,
    agent_name: text,
    agent_phone: text,
    insured_name: text,
    logoUrl: text,
    reminder: RenewalDocument,
  }),
)
export type InsuranceDocument = Read<typeof InsuranceDocument>

/** Without its code, it still tells that something is wrong. */
const TroubleCode = record({code: text, name: list(text)})
export type TroubleCode = Read<typeof TroubleCode>

const FixDocument = record({
  geometry: needed(record({coordinates: needed(vehiclePosition)})),
  properties: needed(record({heading: or(number, 0), speed: number, timestamp: needed(moment)})),
})
export type FixDocument = Read<typeof FixDocument>

/** Unread notifications by their source, such as "drive". */
export const AlertCounts = table(number)
export type AlertCounts = Read<typeof AlertCounts>

const ImpactEvent = record({_id: needed(text), viewed: flag})
export type ImpactEvent = Read<typeof ImpactEvent>

export type ProvisioningStep =
  | 'INITIAL'
  | 'PREPARATION'
  | 'INSTALLATION'
  | 'DRIVE'
  | 'DRIVE_PENDING'
  | 'WAITING15'
  | 'WAITING24'
  | 'HELP'
  | 'SUCCESS'
  | 'DONE'

/** The progress of installing the vehicle's device. */
export const ProvisioningDocument = record({
  _id: needed(text),
  step: needed(text<ProvisioningStep>),
  history: list((entry): unknown => entry),
})
export type ProvisioningDocument = Read<typeof ProvisioningDocument>

/** The latest readings of the device in the car; a member is absent until first reported. */
const StatsDocument = record({
  lastUpdated: moment,
  isRunning: flag,
  /** The vehicle's offset from UTC, such as "-0500". */
  localOffset: text,
  location: record({
    lastUpdated: moment,
    /** Absent if the device has no satellite reception. Some tell a place off the globe then, with a time and a heading
     * that mean nothing either. The address is null until it is looked up. */
    value: decisive(
      record({
        lat: decisive(latitude),
        lon: decisive(longitude),
        heading: number,
        address: orNull(text<string>),
      }),
    ),
  }),
  locationHistory: record({lastUpdated: moment, value: list(FixDocument)}),
  speed: record({value: number}),
  odometer: record({
    computed: number,
    telematic: record({isTrueVehicleOdometer: flag, odometerOffset: number}),
    manual: record({needsUpdate: flag, lastUpdated: moment}),
  }),
  battery: record({status: text, lastUpdated: moment}),
  fuelLevel: record({value: number, lastUpdated: moment}),
  mil: record({qualifiedDtcList: list(TroubleCode), lastUpdated: moment}),
  reportedPids: record({value: list(text)}),
  deviceInformation: record({realTimeDataIntervalMs: number}),
})
export type StatsDocument = Read<typeof StatsDocument>

/** A vehicle as the service describes it. Times are ISO 8601 texts in UTC, distances miles. Members that
 * are not listed are kept as received. */
export const VehicleDocument = record({
  _id: needed(text),
  nickName: text,
  model: record({year: number, make: text, name: text}),
  /** The owner, who alone can delete and share the vehicle. */
  primaryUser: record({userId: needed(text)}),
  vin: text,
  vinNotDecodable: flag,
  bodyType: text,
  standardEngine: text,
  licensePlate: record({number: text, state: text}),
  photos: record({preview: text}),
  userPhoto: record({Key: text}),
  avatar: VehicleAvatar,
  imei: either(
    text<string>,
    record({
      imei: text,
      roadSide: record({memberNumber: text}),
      subscription: record({status: text}),
    }),
  ),
  deviceProvisioning: ProvisioningDocument,
  /** Absent in lists of vehicles: its presence means that the vehicle was fetched individually. */
  unviewedMessageCounts: AlertCounts,
  impactEvents: list(ImpactEvent),
  reminders: table(RenewalDocument),
  insurance: InsuranceDocument,
  stats: StatsDocument,
})
export type VehicleDocument = Read<typeof VehicleDocument>

/** What a live message tells: null is no news, except for the address. */
export const VehicleUpdate = partOf(VehicleDocument)
export type VehicleUpdate = Read<typeof VehicleUpdate>
