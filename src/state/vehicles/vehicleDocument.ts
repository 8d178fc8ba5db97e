/** A vehicle as the service describes it. Times are ISO 8601 texts in UTC, distances miles. Members that
 * are not listed are kept as received. */
export interface VehicleDocument {
  _id: string
  nickName?: string
  model?: {year?: number; make?: string; name?: string}
  /** The owner, who alone can delete and share the vehicle. */
  primaryUser?: {userId: string}
  vin?: string
  vinNotDecodable?: boolean
  bodyType?: string
  standardEngine?: string
  licensePlate?: {number?: string; state?: string}
  photos?: {preview?: string}
  userPhoto?: {Key?: string}
  avatar?: VehicleAvatar
  imei?:
    | string
    | {imei?: string; roadSide?: {memberNumber?: string}; subscription?: {status?: string}}
  deviceProvisioning?: ProvisioningDocument
  /** Absent in lists of vehicles: its presence means that the vehicle was fetched individually. */
  unviewedMessageCounts?: AlertCounts
  impactEvents?: ImpactEvent[]
  reminders?: Record<string, RenewalDocument>
  insurance?: InsuranceDocument | null
  stats?: StatsDocument | null
}

/** The latest readings of the device in the car; a member is absent until first reported. */
export interface StatsDocument {
  lastUpdated?: string
  isRunning?: boolean
  /** The vehicle's offset from UTC, such as "-0500". */
  localOffset?: string
  location?: {
    lastUpdated?: string
    /** Null if the device has no satellite reception. */
    value?: {lat?: number; lon?: number; heading?: number; address?: string | null} | null
  }
  locationHistory?: {lastUpdated?: string; value?: FixDocument[] | null}
  speed?: {value?: number}
  odometer?: {
    computed?: number
    telematic?: {isTrueVehicleOdometer?: boolean; odometerOffset?: number}
    manual?: {needsUpdate?: boolean; lastUpdated?: string}
  }
  battery?: {status?: string; lastUpdated?: string}
  fuelLevel?: {value?: number | null; lastUpdated?: string}
  mil?: {qualifiedDtcList?: TroubleCode[]; lastUpdated?: string}
  reportedPids?: {value?: string[]}
  deviceInformation?: {realTimeDataIntervalMs?: number}
}

export interface FixDocument {
  geometry: {coordinates: [longitude: number, latitude: number]}
  properties: {heading: number; speed: number; timestamp: string}
}

export interface TroubleCode {
  code: string
  name?: string[]
}

/** The emblem drawn for a vehicle; colours are "#rrggbb". */
export interface VehicleAvatar {
  templateUrl: string
  foregroundColor: string
  backgroundColor: string
}

/** Unread notifications by their source, such as "drive". */
export type AlertCounts = Record<string, number>

export interface ImpactEvent {
  _id: string
  viewed?: boolean
}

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
export interface ProvisioningDocument {
  _id: string
  step: ProvisioningStep
  history?: unknown[]
}

export type LeadPeriod = 'day' | 'week' | 'month'
export type RenewalStatus = 'overdue' | 'upcoming' | 'pending'

export interface RenewalDocument {
  name: string
  set_at: string
  event_at: string
  active: boolean
  lead_value: number
  lead_period: LeadPeriod
  status?: RenewalStatus
}

export interface InsuranceDocument {
  company?: string
  start?: string
  expiration?: string
  policy_number?: string
  agent_name?: string
  agent_phone?: string
  insured_name?: string
  logoUrl?: string
  reminder?: RenewalDocument
}
