import {createPlainAction} from '../requests/actions'
import {path} from '../requests/path'
import type {VehicleRole} from '../vehicles/vehicle'

export const FETCH_USERS = 'vehicleSharing/FETCH_USERS'
export const fetchSharedUsers = createPlainAction(
  FETCH_USERS,
  (vehicleId: string) => ({request: {url: path`/vehicles/${vehicleId}/sharing`}}),
  vehicleId => ({vehicleId}),
)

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
    },
  }),
  ({vehicleId, email, vehicleName, role}) => ({
    vehicleId,
    email,
    vehicleName,
    role,
    ...aside(SHARE_VEHICLE, vehicleId, email),
  }),
)

export const UNLINK_VEHICLE = 'vehicleSharing/UNLINK_VEHICLE'
/** The user gives up a vehicle that was shared with them. */
export const unlinkVehicle = createPlainAction(
  UNLINK_VEHICLE,
  (vehicleId: string, userId: string) => ({request: endAccess(vehicleId, userId)}),
  vehicleId => ({vehicleId, ...aside(UNLINK_VEHICLE, vehicleId)}),
)

export const REMOVE_USER_ACCESS = 'vehicleSharing/REMOVE_USER_ACCESS'
/** The owner takes somebody else's access away. */
export const removeUserAccess = createPlainAction(
  REMOVE_USER_ACCESS,
  (vehicleId: string, userId: string) => ({request: endAccess(vehicleId, userId)}),
  (vehicleId, userId) => ({vehicleId, userId, ...aside(REMOVE_USER_ACCESS, vehicleId, userId)}),
)

export const CANCEL_INVITE = 'vehicleSharing/CANCEL_INVITE'
export const cancelInvite = createPlainAction(
  CANCEL_INVITE,
  (_vehicleId: string, invitationId: string) => ({
    request: {url: path`/invitations/${invitationId}`, method: 'DELETE'},
  }),
  (vehicleId, invitationId) => ({vehicleId, invitationId}),
)

export const UPDATE_SHARE_ROLE = 'vehicleSharing/UPDATE_SHARE_ROLE'
export const updateShareRole = createPlainAction(
  UPDATE_SHARE_ROLE,
  (vehicleId: string, sharedUserId: string, role: VehicleRole) => ({
    request: {url: '/share', method: 'PUT', data: {vehicleId, sharedUserId, role}},
  }),
  (vehicleId, sharedUserId, role) => ({
    vehicleId,
    sharedUserId,
    role,
    ...aside(UPDATE_SHARE_ROLE, vehicleId, sharedUserId),
  }),
)

const endAccess = (vehicleId: string, userId: string) => ({
  url: '/share',
  method: 'DELETE',
  data: {vehicleId, userId},
})

/** All of these go to one address, and would replace each other though they concern other people. */
function aside(...parts: string[]) {
  return {requestTaskIdentifier: parts.join('/')}
}
