/** The records of the service, as they travel. */

/** "2024-03-05T14:00:05.000Z", always in this one form: several are compared as text. */
export type Iso = string
/** "-0500" */
export type Offset = string
export type Coordinate = {latitude: number; longitude: number}
export type LonLat = [longitude: number, latitude: number]
export const SOURCES = [
  'drive',
  'geo',
  'care',
  'vehicle',
  'telematic',
  'gateway',
  'weather',
] as const
export type Source = (typeof SOURCES)[number]

export type Tag = {name?: string; color: string; createdDate: Iso; _deleted?: boolean}
export type Role = 'admin' | 'viewer'
type RoleEntry = {vehicleId: string; role: Role; _deleted?: boolean}
export type Identity = {email: string; name?: string; firstName?: string; lastName?: string}
export type IdentityKind = 'localUser' | 'googleUser' | 'facebookUser' | 'appleUser'
export type Account = {
  /** The last two letters are the country. */
  locale?: string
  phoneNumber?: string
  preferredUnits?: 'imperial' | 'metric'
  preferredFuelEconomyUnits?: 'mpg' | 'kml' | 'l100km'
  tripLegTags?: Record<string, Tag>
  vehicles: RoleEntry[]
} & Partial<Record<IdentityKind, Identity>>
export type SignIn = {
  user: Omit<Account, 'vehicles'> & {email: string; fullName: string; hasLocalUser: boolean}
  vehicles: VehicleDocument[]
}
export type Invitation = {_id: string; invitationEmailTo: string; role: Role}

export type VehicleDocument = {
  _id: string
  nickName?: string
  model?: {year: number; make: string; name: string}
  /** The owner: deletes and shares. */
  primaryUser: {userId: string}
  vin?: string
  vinNotDecodable?: boolean
  bodyType?: string
  standardEngine?: string
  licensePlate?: {number: string; state?: string}
  photos?: {preview: string}
  userPhoto?: {Key: string}
  avatar?: {templateUrl: string; foregroundColor: string; backgroundColor: string}
  imei?: string | DeviceOfVehicle
  deviceProvisioning?: Provisioning
  /** Only in answers about a single vehicle: its presence opens the live map. */
  unviewedMessageCounts?: MessageCounts
  /** The ids are those of the messages about the impacts. */
  impactEvents?: {_id: string; viewed: boolean}[]
  reminders?: Record<string, Renewal>
  insurance?: Insurance
  /** A member is absent until it was first reported. */
  stats?: Partial<Stats>
}
export type MessageCounts = Partial<Record<Source, number>>
/** Roadside help needs a member number and the status "active", "change", "newProcessing" or "changeProcessing". */
type DeviceOfVehicle = {
  imei: string
  roadSide?: {memberNumber: string}
  subscription?: {status: string}
}
export type Stats = {
  lastUpdated: Iso
  isRunning: boolean
  localOffset: Offset
  location: {
    lastUpdated: Iso
    value: {lat: number; lon: number; heading: number; address?: string | null}
  }
  /** Newest first; the first is the fix before `location`. */
  locationHistory: {lastUpdated: Iso; value: Fix[]}
  speed: {value: number}
  odometer: {
    computed: number
    telematic?: {isTrueVehicleOdometer: boolean; odometerOffset: number}
    manual?: {needsUpdate: boolean; lastUpdated: Iso}
  }
  battery: {status: 'normal' | 'low' | 'critical' | 'shutdown'; lastUpdated: Iso}
  /** Percent; 0 reads as "no reading". */
  fuelLevel: {value: number; lastUpdated: Iso}
  mil: {qualifiedDtcList: {code: string; name?: string[]}[]; lastUpdated: Iso}
  reportedPids: {value: string[]}
  deviceInformation: {realTimeDataIntervalMs: number}
}
export type Fix = {
  type: 'Feature'
  geometry: {type: 'Point'; coordinates: LonLat}
  properties: {heading: number; speed: number; timestamp: Iso}
}
export const PROVISIONING_STEPS = [
  'INITIAL',
  'PREPARATION',
  'INSTALLATION',
  'DRIVE',
  'DRIVE_PENDING',
  'WAITING15',
  'WAITING24',
  'HELP',
  'SUCCESS',
  'DONE',
] as const
export type ProvisioningStep = (typeof PROVISIONING_STEPS)[number]
type Provisioning = {_id: string; history: unknown[]; step: ProvisioningStep}
export type DeviceHealth = {
  imei: string
  isHealthy: boolean
  lastCheckIn: Iso
  /** dBm */
  rssi?: number
  location: {address: string; lat: number; lon: number}
}

export type TripDay = {
  key: string
  id: string
  date: Iso
  distance?: number
  tagIds: string[]
  hasImpactEvent: boolean
  trips: CondensedTrip[]
}
export type TripEnd = {
  timeStamp: Iso
  timeZone: Offset
  location: {address: string; gps: {lat: number; lon: number; heading: number}}
}
export type CondensedTrip = {
  _id: string
  vehicleId: string
  start: TripEnd
  /** Absent while the trip is in progress. */
  end?: TripEnd
  speedMetrics: {tripDistance: number}
  tagIds: string[]
  /** Vehicle events; the last one is opened. */
  impactIds: string[]
  bounds?: {minLat: number; maxLat: number; minLon: number; maxLon: number}
  lastUpdated: {timeStamp: Iso}
}
export type Trip = {
  id: string
  vehicleId: string
  inProgress: boolean
  lastUpdated: Iso
  start: {timestamp: Iso; utcOffset: Offset; address: string; odometer?: number}
  end?: {timestamp: Iso; address: string}
  tripDistance: number
  speedMetrics: {tripDistance: number}
  /** Seconds, like the idling time. */
  tripTime: number
  totalIdlingTime: number
  /** Percent. */
  efficiency?: number
  maxSpeed: number
  averageMovingSpeed: number
  averageOverallSpeed: number
  fuelConsumed?: number
  fuelEconomy?: number
  hardAccelerationCounts: number
  hardBrakingCounts: number
  idleCounts: number
  events: {timestamp: Iso; eventType: string; title: string; content?: string}[]
  summary: TripSummary
}
export type TripSummary = {
  bands?: Segment[]
  speedLimits?: Segment[]
  route?: Coordinate[]
  bounds: Coordinate[]
  startCoordinate: Coordinate
  startHeading: number
  endCoordinate?: Coordinate
  endHeading?: number
  vehicleCoordinate: Coordinate
  vehicleHeading: number
  lastMovingSpeed: number
  maxSpeed?: {value: number; coordinate: Coordinate; timestamp: Iso}
  /** The values are milliseconds. */
  idleEvents: {timestamp: Iso; coordinate: Coordinate; value: number}[]
  hardAccelerationEvents: SpeedEvent[]
  hardBrakingEvents: SpeedEvent[]
}
/** The value is in mph per second. */
export type SpeedEvent = {
  timestamp: Iso
  coordinate: Coordinate
  speedBefore: number
  speedAfter: number
  value: number
}
/** One colour with all its stretches. */
export type Segment = {key: string; color: string; paths: RoutePoint[][]}
/** A posted speed of 0 is an unknown one. */
export type RoutePoint = Coordinate & {
  actualSpeed: number
  postedSpeed: number
  heading: number
  timestamp: Iso
}

export type SpeedBands = {
  _id: string
  __v: number
  vehicleId: string
  userId: string
  /** Lower bounds, ascending; at most six. */
  bands: {speed: number; color: string}[]
}
type Rule<Settings = unknown> = {enabled: boolean} & Settings
export type Level = {value: 'excessive' | 'moderate' | 'light'}
export type DriveAlerts = {
  _id: string
  vehicleId: string
  createdBy: string
  /** Each contact's id under that same id. */
  incidentDetection: Rule<{contacts: Record<string, string>}>
  tripStart: Rule
  tripEnd: Rule
  dtc: Rule
  disconnect: Rule
  weather: Rule
  /** mph over the limit */
  speedLimits: Rule<{threshold: number}>
  battery: Rule<{threshold: 'low' | 'critical'}>
  tripSummary: {
    hardAcceleration: Rule<Level>
    hardBraking: Rule<Level>
    fuelLevel: Rule<{value: number}>
    milesDriven: Rule<{value: number}>
    maxSpeed: Rule<{value: number}>
    /** Minutes, like the idle time. */
    idleEvent: Rule<{value: number}>
    idleTime: Rule<{value: number}>
    fuelEconomy: Rule<{valueMin: number; valueMax: number}>
  }
}
export type Fence = {
  _id: string
  type: 'GEO' | 'TIME'
  name: string
  isActive: boolean
  vehicleId: string
  createdBy: string
  vin?: string
  event: string[]
  actions: string[]
  scheduleReferenceTz?: string
  /** 0 is Sunday; the times are seconds of the day. */
  schedule: {
    _id?: string
    dayOfWeek: number
    /** Null if the day has no hours. */
    timeFrom: number | null
    timeTo: number | null
  }[]
  shape?: CircleShape | PolygonShape
  zoom?: number
  tags?: string[]
}
/** The latitude comes first here, and only here. */
export type CircleShape = {
  type: 'CIRCLE'
  radius: number
  loc: {type: 'POINT'; coordinates: [latitude: number, longitude: number]}
}
/** The last corner repeats the first. */
export type PolygonShape = {type: 'POLYGON'; loc: {coordinates: LonLat[]}}

export type MessageContent = {title: string; payload: string; data?: {href?: string}}
export type AlertMessage = {
  _id: string
  source: Source
  /** Pinned. */
  archived: boolean
  viewed: boolean
  created_at: Iso
  content: MessageContent
  type: string
}
export type BannerMessage = {
  _id: string
  viewed: boolean
  createdAt: Iso
  content: MessageContent
  /** The next payment attempt is in seconds since 1970. */
  meta: {eventId?: string; nextPaymentAttempt?: number; card?: {brand: string; last4: string}}
}
export type Notice = {
  id: string
  subject?: string
  link: string
  updated_at: Iso
  updates: {content: string}[]
}

export type CareEvent = {
  _id: string
  vehicleId: string
  displayName: string
  serviceCenter: string
  notes?: string
  origin: string
  status: 'pending' | 'upcoming' | 'overdue' | 'completed' | 'skipped'
  dueMiles: number
  notifyMiles: number
  dueDate: Iso
  notifyDate: Iso
  completedAt?: Iso
  odometer?: number
  pricePaid?: number
}
export type Renewal = {
  name: string
  set_at: Iso
  event_at: Iso
  active: boolean
  lead_value: number
  lead_period: 'day' | 'week' | 'month'
  status: 'overdue' | 'upcoming' | 'pending'
}
type Insurance = {
  company: string
  start: Iso
  expiration: Iso
  policy_number?: string
  agent_name?: string
  agent_phone?: string
  insured_name?: string
  logoUrl?: string
  reminder: Renewal
}

export type Contact = {_id: string; name: string; phoneNumber: string; isSelf: boolean}
export type Impact = {
  _id: string
  vehicleId: string
  eventDetails: {timestamp: Iso; timezone: Offset}
  /** Three lists of five, a second apart; the third is the impact itself. */
  impactSummary: {
    gps: (Coordinate & {heading: number})[]
    obdSpeed: number[]
    time: {timestamp: Iso; offset: Offset}[]
    side:
      | 'left front'
      | 'center front'
      | 'right front'
      | 'left side'
      | 'right side'
      | 'left rear'
      | 'center rear'
      | 'right rear'
    address: string
  }
}

export type Area =
  {type: 'Polygon'; coordinates: LonLat[][]} | {type: 'MultiPolygon'; coordinates: LonLat[][][]}
type WeatherId = {station: string; state: string; id: string}
type Severity = {event: string; severity: string; certainty: string; urgency: string}
export type WeatherAlert = Severity & {
  _id: string
  uniqueId: WeatherId
  effectiveDate: Iso
  expireDate: Iso
  description: string
  geometry: Area
  center: {type: 'Point'; coordinates: LonLat}
  /** Present when the alert has a timeline. */
  userAlertDetails?: unknown
}
export type WeatherTimeline = {
  weatherAlertId: string
  uniqueId: WeatherId
  center: WeatherAlert['center']
  effectiveDate: Iso
  expireDate: Iso
  geometries: Area[]
  descriptions: string[]
  vehicleDetails: {
    _id: string
    make: string
    model: string
    nickName: string
    photoKey: string
    year: number
  }[]
  /** Oldest first, at least one. */
  snapshots: {
    timestamp: Iso
    details: Severity & {geometryIndex: number; descriptionIndex: number}
    vehicleLocations: VehicleLocation[]
  }[]
}
export type VehicleLocation = {
  location: {geometry: {coordinates: LonLat}; properties: {vehicleId: string}}
}
