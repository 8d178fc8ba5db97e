import {isNil, omitBy} from 'es-toolkit'

import {flag, record, table, text} from '../readers'
import type {VehicleRole} from '../vehicles/vehicle'

/** The signed-in user as the application keeps them. */
export interface UserAccount {
  locale?: string
  email?: string
  fullName?: string
  phoneNumber?: string
  preferredUnits: UnitSystem
  preferredFuelEconomyUnits: PreferredFuelEconomyUnits
  tripLegTags: Readonly<Record<string, TripTag>>
  /** Whether the user can sign in with an e-mail address and a password. */
  hasLocalUser: boolean
}

export type UnitSystem = 'imperial' | 'metric'
export type PreferredFuelEconomyUnits = 'mpg' | 'kml' | 'l100km'

export interface TripTag {
  id: string
  name?: string
  color: string
  createdDate: string
}

/** Users may leave the name of a tag empty, or remove it. */
export const formatTagName = ({name}: Pick<TripTag, 'name'>) => name || 'Unnamed tag'

export type TripTagDocument = Omit<TripTag, 'id'> & {_deleted?: boolean}

interface Identity {
  email?: string
  name?: string
  firstName?: string
  lastName?: string
}

/** The account in the answer to a sign-in. */
export type SignedInUserDocument = Partial<Omit<UserAccount, 'tripLegTags'>> & {
  tripLegTags?: Record<string, TripTagDocument>
}

/** The whole account. The user's name and address are listed for each way to sign in. */
export interface AccountDocument extends SignedInUserDocument {
  localUser?: Identity
  googleUser?: Identity
  facebookUser?: Identity
  appleUser?: Identity
  /** In the order in which the user wants to see them. */
  vehicles?: VehicleRoleEntry[]
}

export interface VehicleRoleEntry {
  vehicleId: string
  role: VehicleRole
  _deleted?: boolean
}

export function toUserAccount(document: AccountDocument): UserAccount {
  const {localUser, googleUser, facebookUser, appleUser} = document
  const {
    email,
    name,
    firstName = '',
    lastName = '',
  } = localUser ?? googleUser ?? facebookUser ?? appleUser ?? {}
  return shapeAccount({
    fullName: name || `${firstName} ${lastName}`,
    email,
    hasLocalUser: Boolean(localUser),
    ...document,
  })
}

export function shapeAccount(document: SignedInUserDocument): UserAccount {
  const {
    locale,
    email,
    fullName,
    phoneNumber,
    preferredUnits = 'imperial',
    preferredFuelEconomyUnits = 'mpg',
    tripLegTags = {},
    hasLocalUser = false,
  }: SignedInUserDocument = omitBy(document, isNil)
  return {
    locale,
    email,
    fullName,
    phoneNumber,
    preferredUnits,
    preferredFuelEconomyUnits,
    tripLegTags: Object.fromEntries(
      Object.entries(tripLegTags)
        .filter(([, {_deleted}]) => !_deleted)
        .map(([id, tag]) => [id, toTripTag(tag, id)]),
    ),
    hasLocalUser,
  }
}

export const toTripTag = (tag: TripTagDocument, id: string): TripTag => ({...tag, id})

const storedAccount = record<UserAccount>({
  locale: text,
  email: text,
  fullName: text,
  phoneNumber: text,
  preferredUnits: text,
  preferredFuelEconomyUnits: text,
  tripLegTags: table(record<TripTag>({id: text, name: text, color: text, createdDate: text})),
  hasLocalUser: flag,
})

/** The account may have been stored by another release, with other members. */
export function readStoredAccount(stored: unknown): UserAccount | undefined {
  const account = storedAccount(stored)
  return account && shapeAccount(account)
}
