import {keyBy, omit} from 'es-toolkit'

import {LOGGED_OUT} from '../authentication/actions'
import {type ResponsePayload, type StatusAction, success} from '../requests/actions'
import {type ChangedBy, changeEach} from '../requests/change'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {forgetVehicles, whenVehiclesLeave} from '../vehicles/removal'
import type {VehicleRole} from '../vehicles/vehicle'
import {
  CANCEL_INVITE,
  type cancelInvite,
  FETCH_USERS,
  REMOVE_USER_ACCESS,
  type removeUserAccess,
  SHARE_VEHICLE,
  type shareVehicle,
  UPDATE_SHARE_ROLE,
  type updateShareRole,
} from './actions'

export interface SharedUser {
  _id: string
  name: string
  email: string
  role: VehicleRole
}

/** An invited person without an account. */
export interface PendingInvitation {
  _id: string
  invitationEmailTo: string
  role: VehicleRole
}

/** Who can use a vehicle besides its owner, and who is invited. */
interface VehicleAccess {
  users: Readonly<Record<string, SharedUser>>
  pendingInvitations: Readonly<Record<string, PendingInvitation>>
}

type VehicleSharingState = RequestState<Readonly<Record<string, VehicleAccess>>>

interface SharingAnswer {
  users?: SharedUser[]
  pendingInvitations?: PendingInvitation[]
}

export const vehicleSharingReducer: SliceReducer<VehicleSharingState> = createSlice({
  initialState: {data: null, ...noRequests},
  requests: [FETCH_USERS, SHARE_VEHICLE, REMOVE_USER_ACCESS, CANCEL_INVITE, UPDATE_SHARE_ROLE],
  cases: {
    [success(FETCH_USERS)]: (
      state,
      {data: {users = [], pendingInvitations = []}}: ResponsePayload<SharingAnswer>,
      {meta}: StatusAction<unknown, {vehicleId: string}>,
    ) =>
      store(state, meta!.vehicleId, {
        users: keyBy(users, ({_id}) => _id),
        pendingInvitations: keyBy(pendingInvitations, ({_id}) => _id),
      }),
    [success(SHARE_VEHICLE)]: addPerson,
    [UPDATE_SHARE_ROLE]: changeEach(
      (
        state: VehicleSharingState,
        {vehicleId, sharedUserId, role}: ChangedBy<typeof updateShareRole>,
      ) =>
        change(state, vehicleId, ({users, ...access}) => {
          const user = users[sharedUserId]
          return {...access, users: user ? {...users, [sharedUserId]: {...user, role}} : users}
        }),
    ),
    [success(REMOVE_USER_ACCESS)]: changeEach(
      (state: VehicleSharingState, {vehicleId, userId}: ChangedBy<typeof removeUserAccess>) =>
        change(state, vehicleId, ({users, ...access}) => ({
          ...access,
          users: omit(users, [userId]),
        })),
    ),
    [success(CANCEL_INVITE)]: changeEach(
      (state: VehicleSharingState, {vehicleId, invitationId}: ChangedBy<typeof cancelInvite>) =>
        change(state, vehicleId, ({pendingInvitations, ...access}) => ({
          ...access,
          pendingInvitations: omit(pendingInvitations, [invitationId]),
        })),
    ),
    ...whenVehiclesLeave(forgetVehicles<VehicleSharingState>('data')),
  },
  resetOn: LOGGED_OUT,
})

const store = (
  state: VehicleSharingState,
  vehicleId: string,
  access: VehicleAccess,
): VehicleSharingState => ({...state, data: {...state.data, [vehicleId]: access}})

function change(
  state: VehicleSharingState,
  vehicleId: string,
  changeAccess: (access: VehicleAccess) => VehicleAccess,
) {
  const access = state.data?.[vehicleId]
  return access ? store(state, vehicleId, changeAccess(access)) : state
}

/** The answer holds the user's id if the address belongs to an account, and is an invitation otherwise. */
function addPerson(
  state: VehicleSharingState,
  {data}: ResponsePayload<{userId: string} | PendingInvitation>,
  {meta}: StatusAction<unknown, Pick<ReturnType<typeof shareVehicle>['meta'], 'changed'>>,
) {
  const {vehicleId, email, role} = meta!.changed[0]!
  const {users, pendingInvitations} = state.data?.[vehicleId] ?? {users: {}, pendingInvitations: {}}
  if (!('userId' in data)) {
    const invitations = {...pendingInvitations, [data._id]: data}
    return store(state, vehicleId, {users, pendingInvitations: invitations})
  }
  // The name arrives with the next fetch.
  const {name = email} = users[data.userId] ?? {}
  const user = {_id: data.userId, name, email, role}
  return store(state, vehicleId, {users: {...users, [user._id]: user}, pendingInvitations})
}
