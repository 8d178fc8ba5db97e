import type {
  AlertCounts,
  ImpactEvent,
  LeadPeriod,
  ProvisioningDocument,
  RenewalStatus,
  TroubleCode,
  VehicleAvatar,
  VehicleDocument,
} from './vehicleDocument'

/** "admin" may change the vehicle, "viewer" only look at it. */
export type VehicleRole = 'admin' | 'viewer'

export const COMMUNICATION_STATUSES = {
  onSchedule: 'ON_SCHEDULE',
  delayed: 'DELAYED',
  stopped: 'STOPPED',
} as const
export type CommunicationStatus =
  (typeof COMMUNICATION_STATUSES)[keyof typeof COMMUNICATION_STATUSES]

export const BATTERY_STATUSES = {normal: 'normal', low: 'low', critical: 'critical'} as const
type BatteryStatus = keyof typeof BATTERY_STATUSES
export const BATTERY_HUMAN_STATUSES = {
  normal: 'All Good',
  low: 'Possible Problem',
  critical: 'Needs Attention',
} as const

/** The intervals at which devices report while driving. On the live map, markers of the faster ones glide, and
 * those of the slower ones jump. */
export const REALTIME_OBD_UPDATE_INTERVAL_MS_5_SECOND_CONFIGURATION = 5000
export const REALTIME_OBD_UPDATE_INTERVAL_MS_15_SECOND_CONFIGURATION = 15_000

export interface Coordinate {
  latitude: number
  longitude: number
}

/** A recent position; speed in miles per hour. */
export interface LocationFix extends Coordinate {
  heading: number
  timestamp: string
  speed?: number
}

export interface VehicleOdometer {
  /** Miles. */
  value?: number
  isTrueVehicleOdometer?: boolean
  needsUpdate?: boolean
  manualLastUpdated?: string
  odometerOffset?: number
}

export interface BatteryInfo {
  status: BatteryStatus
  humanStatus: (typeof BATTERY_HUMAN_STATUSES)[BatteryStatus]
}

export interface Reminder {
  setAt?: string
  eventAt?: string
  name?: string
  active?: boolean
  leadPeriod?: LeadPeriod
  leadValue?: number
  status?: RenewalStatus
}

export interface Renewal extends Reminder {
  id: string
}

/** Empty when the vehicle has no insurance on record. */
export interface VehicleInsurance {
  start?: string
  expiration?: string
  company?: string
  policyNumber?: string
  agentName?: string
  agentPhone?: string
  insuredName?: string
  reminder?: Reminder
  logoUrl?: string
}

/** The latest readings, as screens need them. */
export interface VehicleStats {
  locationLastUpdated?: string
  /** Absent while the position is unknown. */
  coordinate?: Coordinate
  heading?: number
  odometer: VehicleOdometer
  locationHistoryLastUpdated?: string
  /** Newest first, starting with the position before `coordinate`. */
  locationHistory?: LocationFix[] | null
  /** The vehicle's offset from UTC as the service writes it, such as "-0500". */
  utcOffset?: string
  isRunning?: boolean
  /** Null unless the vehicle is running. */
  communicationStatus: CommunicationStatus | null
  statsLastUpdated?: string
  batteryInfo: BatteryInfo
  batteryLastUpdated?: string
  /** Percent in steps of five; null when the vehicle reports none. */
  fuelLevel: number | null
  fuelLevelLastUpdated?: string
  qualifiedDtcList: readonly TroubleCode[]
  milLastUpdated?: string
  address?: string | null
  /** Names of the readings that the device supports, such as "fuelLevel". */
  reportedPids: readonly string[]
  /** Miles per hour. */
  speed?: number
  realTimeDataIntervalMs: number
}

/** A vehicle as screens need it. Members that are missing in lists of vehicles are absent until the vehicle is
 * fetched individually. */
export interface Vehicle extends VehicleStats {
  id: string
  primaryUserId?: string
  nickName?: string
  /** The nickname, else year, make and model. */
  displayName: string
  image?: string
  imageKey?: string
  year?: number
  make?: string
  model?: string
  bodyType?: string
  standardEngine?: string
  vinDecodable: boolean
  imei?: string
  hasRoadsideAssistance?: boolean
  roadSide?: {memberNumber?: string}
  vin?: string
  renewals: Record<string, Renewal>
  licensePlate: {number?: string; state?: string}
  unviewedAlertsCountByType?: AlertCounts
  insurance: VehicleInsurance
  impactEvents?: readonly ImpactEvent[]
  avatar?: VehicleAvatar
  deviceProvisioning?: Omit<ProvisioningDocument, 'history'>
  deviceIsProvisioning?: boolean
  /** The service's document, into which live updates are merged. */
  _document: VehicleDocument
}
