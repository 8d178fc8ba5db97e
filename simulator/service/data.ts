import type {TripRecord} from '../trips/TripRecord'
import type {
  Account,
  BannerMessage,
  CareEvent,
  Contact,
  DeviceHealth,
  DriveAlerts,
  Fence,
  Impact,
  Invitation,
  MessageContent,
  Notice,
  Source,
  SpeedBands,
  VehicleDocument,
  WeatherAlert,
  WeatherTimeline,
} from '../types'

export type User = {
  _id: string
  email: string
  passwordHash?: string
  passwordReset?: {token: string; until: number}
  account: Account
  /** Public keys by the id of the phone that holds the private one. */
  deviceKeys: Map<string, string>
  phones: Map<string, {regId: string; platform: string}>
  review: 'eligible' | 'review' | 'ineligible'
  session: {
    /** Tokens with a lower number have expired. */
    firstValidToken: number
    /** Increased to change the checksum without any other change. */
    generation: number
    renewSoon: boolean
  }
  /** A deleted account keeps answering until the phone has signed out. */
  isDeleted: boolean
}

/** What all users of a vehicle share; the rest of the document depends on who asks. */
export type Vehicle = Omit<VehicleDocument, 'unviewedMessageCounts' | 'impactEvents' | 'photos'>

export type Device = {
  imei: string
  serialNumber: string
  needsSubscription: boolean
  /** The vehicle that gets the device when the subscription is there. */
  awaitedBy?: string
  vehicleId?: string
  health?: Omit<DeviceHealth, 'imei'>
}

export type Message = {
  _id: string
  userId: string
  channel: 'push' | 'banner'
  vehicleId?: string
  source: Source
  type: string
  viewed: boolean
  archived: boolean
  createdAt: number
  content: MessageContent
  meta: BannerMessage['meta']
}

export type PendingInvitation = Invitation & {
  shortId: string
  vehicleId: string
  invitedBy: string
  shouldCloneAlertSettings: boolean
}

type DecodedVin = Partial<Pick<VehicleDocument, 'vin' | 'model' | 'bodyType' | 'standardEngine'>>

type Mail = {to: string; subject: string; link: string; sentAt: string}

/** The user gets no reminder before the chosen date. */
export type StoredCareEvent = CareEvent & {postponedUntil?: string}

/** Everything the service knows. A reset replaces it as a whole. */
export type Data = ReturnType<typeof createData>

export const createData = () => ({
  users: new Map<string, User>(),
  vehicles: new Map<string, Vehicle>(),
  invitations: new Map<string, PendingInvitation>(),
  trips: new Map<string, TripRecord>(),
  speedBands: new Map<string, SpeedBands>(),
  driveAlerts: new Map<string, DriveAlerts>(),
  fences: new Map<string, Fence>(),
  messages: new Map<string, Message>(),
  notices: new Array<Notice>(),
  careEvents: new Map<string, StoredCareEvent>(),
  contacts: new Map<string, Contact & {userId: string}>(),
  impacts: new Map<string, Impact>(),
  weatherAlerts: new Map<string, WeatherAlert>(),
  weatherTimelines: new Map<string, WeatherTimeline>(),
  devices: new Map<string, Device>(),
  /** By image key; the seed's photo is painted when asked for. */
  photos: new Map<string, Buffer | 'painted'>(),
  /** What the decoder knows, by VIN. */
  decodableVins: new Map<string, DecodedVin>(),
  mails: new Array<Mail>(),
  /** What users wrote in the forms of the web pages. */
  feedback: new Array<{userId: string | null; form: string; text: string}>(),
  /** Accesses that users granted to other applications. */
  integrations: new Array<{applicationId: string; imei: string; userId: string}>(),
  applicationUpdate: {promptUpdate: false, forceUpdate: false, storeUrl: ''},
})
