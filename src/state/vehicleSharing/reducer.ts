import {keyBy, omit} from 'es-toolkit'

import {LOGGED_OUT} from '../authentication/actions'
import {success} from '../requests/actions'
import {on, onEach} from '../requests/cases'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {forgetVehicles, whenVehiclesLeave} from '../vehicles/removal'
import {
  cancelInvite,
  fetchSharedUsers,
  type PendingInvitation,
  removeUserAccess,
  type SharedUser,
  shareVehicle,
  updateShareRole,
} from './actions'

/** Who can use a vehicle besides its owner, and who is invited. */
interface VehicleAccess {
  users: Readonly<Record<string, SharedUser>>
  pendingInvitations: Readonly<Record<string, PendingInvitation>>
}

type VehicleSharingState = RequestState<Readonly<Record<string, VehicleAccess>>>

export const vehicleSharingReducer: SliceReducer<VehicleSharingState> = createSlice({
  initialState: {data: null, ...noRequests},
  requests: [fetchSharedUsers, shareVehicle, removeUserAccess, cancelInvite, updateShareRole],
  cases: [
    on(success(fetchSharedUsers), (state, {data}, {meta: {vehicleId}}) =>
      store(state, vehicleId, {
        users: keyBy(data.users, ({_id}) => _id),
        pendingInvitations: keyBy(data.pendingInvitations, ({_id}) => _id),
      }),
    ),
    on(success(shareVehicle), (state, {data: person}, {meta}) => {
      const {vehicleId, email, role} = meta.changed[0]!
      const access = state.data?.[vehicleId] ?? {users: {}, pendingInvitations: {}}
      if ('invitationEmailTo' in person) {
        const pendingInvitations = {...access.pendingInvitations, [person._id]: person}
        return store(state, vehicleId, {...access, pendingInvitations})
      }
      // The name arrives with the next fetch.
      const {name = email} = access.users[person.userId] ?? {}
      const user = {_id: person.userId, name, email, role}
      return store(state, vehicleId, {...access, users: {...access.users, [user._id]: user}})
    }),
    onEach(updateShareRole, (state, {vehicleId, sharedUserId, role}) =>
      change(state, vehicleId, ({users, ...access}) => {
        const user = users[sharedUserId]
        return {...access, users: user ? {...users, [sharedUserId]: {...user, role}} : users}
      }),
    ),
    onEach(success(removeUserAccess), (state, {vehicleId, userId}) =>
      change(state, vehicleId, ({users, ...access}) => ({...access, users: omit(users, [userId])})),
    ),
    onEach(success(cancelInvite), (state, {vehicleId, invitationId}) =>
      change(state, vehicleId, ({pendingInvitations, ...access}) => ({
        ...access,
        pendingInvitations: omit(pendingInvitations, [invitationId]),
      })),
    ),
    whenVehiclesLeave(forgetVehicles<VehicleSharingState>('data')),
  ],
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
