import {createSelector} from 'reselect'

import type {RootState} from '../rootReducer'

interface OfVehicle {
  vehicleId: string
}

const selectAccess = (state: RootState, {vehicleId}: OfVehicle) =>
  state.vehicleSharing.data?.[vehicleId]

export const getShareVehicleUsersListByVehicleId = createSelector(
  [(state: RootState, vehicle: OfVehicle) => selectAccess(state, vehicle)?.users],
  (users = {}) => Object.values(users),
)

export const getShareVehicleInvitationsListByVehicleId = createSelector(
  [(state: RootState, vehicle: OfVehicle) => selectAccess(state, vehicle)?.pendingInvitations],
  (invitations = {}) => Object.values(invitations),
)

export const getShareVehicleUserById = (
  state: RootState,
  {vehicleId, userId}: OfVehicle & {userId: string},
) => selectAccess(state, {vehicleId})?.users[userId]

export const getShareVehicleInvitationById = (
  state: RootState,
  {vehicleId, invitationId}: OfVehicle & {invitationId: string},
) => selectAccess(state, {vehicleId})?.pendingInvitations[invitationId]
