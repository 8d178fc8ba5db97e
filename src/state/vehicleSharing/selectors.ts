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

/** The address of somebody who can use the vehicle, or is invited to. */
export function getInvitedEmail(
  state: RootState,
  {vehicleId, personId}: OfVehicle & {personId: unknown},
) {
  if (typeof personId !== 'string') return undefined
  const invitation = getShareVehicleInvitationById(state, {vehicleId, invitationId: personId})
  return (
    invitation?.invitationEmailTo ??
    getShareVehicleUserById(state, {vehicleId, userId: personId})?.email
  )
}
