import {
  type Complete,
  flag,
  list,
  moment,
  needed,
  oneOf,
  or,
  type Read,
  record,
  table,
  text,
} from '../readers'
import type {VehicleRole} from '../vehicles/vehicle'

export type UnitSystem = 'imperial' | 'metric'
export type PreferredFuelEconomyUnits = 'mpg' | 'kml' | 'l100km'

const tripTag = {
  /** Users may leave it empty, or remove it. */
  name: text,
  color: or(text, '#9e9e9e'),
  createdDate: or(moment, ''),
}
const TripTag = record({...tripTag, id: needed(text)})
export type TripTag = Read<typeof TripTag>

export const formatTagName = ({name}: Pick<TripTag, 'name'>) => name || 'Unnamed tag'

export const TripTagDocument = record({...tripTag, _deleted: flag})
export type TripTagDocument = Read<typeof TripTagDocument>

const account = {
  locale: text,
  email: text,
  fullName: text,
  phoneNumber: text,
  preferredUnits: or(oneOf<UnitSystem>(['imperial', 'metric']), 'imperial'),
  preferredFuelEconomyUnits: or(oneOf<PreferredFuelEconomyUnits>(['mpg', 'kml', 'l100km']), 'mpg'),
  /** Whether the user can sign in with an e-mail address and a password. */
  hasLocalUser: or(flag, false),
}

/** The signed-in user as the application keeps them. It may have been stored by another release. */
export const UserAccount = record({...account, tripLegTags: or(table(TripTag), {})})
export type UserAccount = Read<typeof UserAccount>

/** The account in the answer to a sign-in. */
export const SignedInUserDocument = record({
  ...account,
  tripLegTags: or(table(TripTagDocument), {}),
})
export type SignedInUserDocument = Read<typeof SignedInUserDocument>

const Identity = record({email: text, name: text, firstName: text, lastName: text})

export const VehicleRoleEntry = record({
  vehicleId: needed(text),
  role: or(text<VehicleRole>, 'viewer'),
  _deleted: flag,
})
export type VehicleRoleEntry = Read<typeof VehicleRoleEntry>

/** The whole account. The user's name and address are listed for each way to sign in. */
export const AccountDocument = record({
  ...account,
  hasLocalUser: flag,
  tripLegTags: or(table(TripTagDocument), {}),
  localUser: Identity,
  googleUser: Identity,
  facebookUser: Identity,
  appleUser: Identity,
  /** In the order in which the user wants to see them. */
  vehicles: or(list(VehicleRoleEntry), []),
})
export type AccountDocument = Read<typeof AccountDocument>

export function toUserAccount(document: AccountDocument): UserAccount {
  const {localUser, googleUser, facebookUser, appleUser, hasLocalUser} = document
  const {
    email,
    name,
    firstName = '',
    lastName = '',
  } = localUser ?? googleUser ?? facebookUser ?? appleUser ?? {}
  return shapeAccount({
    fullName: name || `${firstName} ${lastName}`,
    email,
    ...document,
    hasLocalUser: hasLocalUser ?? localUser !== undefined,
  })
}

export const shapeAccount = ({
  email,
  fullName,
  hasLocalUser,
  locale,
  phoneNumber,
  preferredFuelEconomyUnits,
  preferredUnits,
  tripLegTags,
}: SignedInUserDocument): Complete<UserAccount> => ({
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
})

export const toTripTag = (tag: TripTagDocument, id: string): TripTag => ({...tag, id})
