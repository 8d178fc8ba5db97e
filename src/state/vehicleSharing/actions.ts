import {mapValues} from 'es-toolkit'

import {either, list, needed, or, type Read, record, text} from '../readers'
import {createPlainAction} from '../requests/actions'
import {changing} from '../requests/change'
import {findNewRecord, type LostAnswerCheck} from '../requests/lostAnswer'
import {path} from '../requests/path'
import type {RootState} from '../rootReducer'
import {leavingVehicle} from '../vehicles/actions'
import type {VehicleRole} from '../vehicles/vehicle'

/** Missing for some people with full access. */
const role = text<VehicleRole>

const SharedUser = record({_id: needed(text), name: or(text, ''), email: or(text, ''), role})
export type SharedUser = Read<typeof SharedUser>

/** An invited person without an account. */
const PendingInvitation = record({_id: needed(text), invitationEmailTo: needed(text), role})
export type PendingInvitation = Read<typeof PendingInvitation>

const access = record({
  users: or(list(SharedUser), []),
  pendingInvitations: or(list(PendingInvitation), []),
})

/** The user's id if the address belongs to an account. */
const invited = either(PendingInvitation, record({userId: needed(text)}))

export const FETCH_USERS = 'vehicleSharing/FETCH_USERS'
export const fetchSharedUsers = createPlainAction(
  FETCH_USERS,
  (vehicleId: string) => ({
    request: {url: path`/vehicles/${vehicleId}/sharing`, answer: access},
  }),
  vehicleId => ({vehicleId}),
)

const changingAccess = <Changed extends {vehicleId: string}>(
  changed: Changed,
  person: string,
  whenUnanswered?: LostAnswerCheck<string>,
) =>
  changing([changed], {
    records: [`${changed.vehicleId}/access/${person}`],
    fetchAgain: () => [fetchSharedUsers(changed.vehicleId)],
    whenUnanswered,
  })

interface VehicleToShare {
  vehicleId: string
  email: string
  vehicleName: string
  role: VehicleRole
  /** True: the invited user starts with a copy of the inviter's alert settings for the vehicle. */
  shouldCloneAlertSettings: boolean
}

export const SHARE_VEHICLE = 'vehicleSharing/SHARE_VEHICLE'
export const shareVehicle = createPlainAction(
  SHARE_VEHICLE,
  ({vehicleId, email, vehicleName, role, shouldCloneAlertSettings}: VehicleToShare) => ({
    request: {
      url: '/share',
      method: 'POST',
      data: {vehicleId, email, vehicleName, role, shouldCloneAlertSettings},
      answer: invited,
    },
  }),
  ({vehicleId, email, role}) =>
    changingAccess(
      {vehicleId, email, role},
      email,
      findNewRecord({
        sent: {address: toAddress(email)},
        read: () => fetchSharedUsers(vehicleId),
        select: state => selectPeople(state, vehicleId),
        // Whoever was invited by mistake must not see the vehicle any longer.
        update(id, state) {
          const user = state.vehicleSharing.data?.[vehicleId]?.users[id]
          if (!user) return cancelInvite(vehicleId, id)
          return toAddress(user.email) === toAddress(email)
            ? updateShareRole(vehicleId, id, role)
            : removeUserAccess(vehicleId, id)
        },
        toBody: ({person}: ReturnType<typeof describePerson>) =>
          'invitationEmailTo' in person ? person : {userId: person._id},
        isRefusedTwice: true,
      }),
    ),
)

const toAddress = (email: string) => email.toLowerCase()

const describePerson = (person: SharedUser | PendingInvitation) => ({
  person,
  address: toAddress('invitationEmailTo' in person ? person.invitationEmailTo : person.email),
})

/** Everybody who can use the vehicle besides its owner, or is invited to. */
function selectPeople({vehicleSharing: {data}}: RootState, vehicleId: string) {
  const {users, pendingInvitations} = data?.[vehicleId] ?? {}
  return users && mapValues({...users, ...pendingInvitations}, describePerson)
}

export const UNLINK_VEHICLE = 'vehicleSharing/UNLINK_VEHICLE'
/** Removes a vehicle that was shared with the user. */
export const unlinkVehicle = createPlainAction(
  UNLINK_VEHICLE,
  (vehicleId: string, userId: string) => ({request: endAccess(vehicleId, userId)}),
  vehicleId => leavingVehicle(vehicleId),
)

export const REMOVE_USER_ACCESS = 'vehicleSharing/REMOVE_USER_ACCESS'
/** Removes another user's access; only the owner can. */
export const removeUserAccess = createPlainAction(
  REMOVE_USER_ACCESS,
  (vehicleId: string, userId: string) => ({request: endAccess(vehicleId, userId)}),
  (vehicleId, userId) => changingAccess({vehicleId, userId}, userId),
)

export const CANCEL_INVITE = 'vehicleSharing/CANCEL_INVITE'
export const cancelInvite = createPlainAction(
  CANCEL_INVITE,
  (_vehicleId: string, invitationId: string) => ({
    request: {url: path`/invitations/${invitationId}`, method: 'DELETE'},
  }),
  (vehicleId, invitationId) => changingAccess({vehicleId, invitationId}, invitationId),
)

export const UPDATE_SHARE_ROLE = 'vehicleSharing/UPDATE_SHARE_ROLE'
export const updateShareRole = createPlainAction(
  UPDATE_SHARE_ROLE,
  (vehicleId: string, sharedUserId: string, role: VehicleRole) => ({
    request: {url: '/share', method: 'PUT', data: {vehicleId, sharedUserId, role}},
  }),
  (vehicleId, sharedUserId, role) => changingAccess({vehicleId, sharedUserId, role}, sharedUserId),
)

const endAccess = (vehicleId: string, userId: string) => ({
  url: '/share',
  method: 'DELETE',
  data: {vehicleId, userId},
})
