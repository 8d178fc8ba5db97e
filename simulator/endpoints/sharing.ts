import {boolean, mixed, object, string} from 'yup'

import {ownVehicle, readableVehicle, roleOf, usersOf} from '../service/access'
import type {PendingInvitation, User} from '../service/data'
import {read} from '../service/input'
import {grantRole, revokeRole} from '../service/roles'
import type {Family, Service} from '../service/Service'
import {badRequest, conflict, notFound} from '../service/ServiceError'
import {findUserByEmail, fullNameOf} from '../service/users'
import {singleVehicle} from '../service/vehicleView'
import type {Invitation, Role} from '../types'

const role = () => mixed<Role>().oneOf(['admin', 'viewer']).required()
const shareSchema = object({
  vehicleId: string().required(),
  email: string().email().required(),
  role: role(),
  shouldCloneAlertSettings: boolean(),
}).required()
const roleSchema = object({
  vehicleId: string().required(),
  sharedUserId: string().required(),
  role: role(),
}).required()
const unshareSchema = object({
  vehicleId: string().required(),
  userId: string().required(),
}).required()

type Share = {vehicleId: string; role: Role; invitedBy: string; shouldCloneAlertSettings: boolean}

function share(service: Service, user: User, terms: Share) {
  const vehicle = service.data.vehicles.get(terms.vehicleId)
  if (!vehicle) return
  grantRole(service, {
    vehicle,
    user,
    role: terms.role,
    ...(terms.shouldCloneAlertSettings && {alertsFrom: terms.invitedBy}),
  })
  service.realtime.toUser(user._id, 'share', {
    role: terms.role,
    vehicle: singleVehicle(service, user, vehicle),
  })
}

/** A new account takes over the vehicle it was invited to. */
export function acceptInvitation(service: Service, invitation: PendingInvitation, user: User) {
  service.data.invitations.delete(invitation._id)
  share(service, user, invitation)
}

const toInvitation = ({_id, invitationEmailTo, role}: PendingInvitation): Invitation => ({
  _id,
  invitationEmailTo,
  role,
})

export const sharing: Family = ({signedIn}, service) => {
  const sharedUser = (vehicleId: string, userId: string) => {
    const user = service.data.users.get(userId)
    if (!user || !roleOf(user, vehicleId))
      throw notFound('The vehicle is not shared with this user')
    return user
  }

  signedIn('GET /vehicles/:vehicleId/sharing', call => {
    const {_id: vehicleId, primaryUser} = readableVehicle(service, call)
    const others = usersOf(service.data, vehicleId).filter(user => user._id !== primaryUser.userId)
    return {
      users: others.map(user => ({
        _id: user._id,
        name: fullNameOf(user),
        email: user.email,
        role: roleOf(user, vehicleId),
      })),
      pendingInvitations: [...service.data.invitations.values()]
        .filter(invitation => invitation.vehicleId === vehicleId)
        .map(toInvitation),
    }
  })

  signedIn('POST /share', ({user, body}) => {
    const {vehicleId, email, role, shouldCloneAlertSettings = false} = read(shareSchema, body)
    ownVehicle(service, {user, parameters: {vehicleId}})
    const terms = {vehicleId, role, shouldCloneAlertSettings, invitedBy: user._id}
    const invited = findUserByEmail(service.data, email)
    if (invited) {
      if (roleOf(invited, vehicleId)) throw conflict('This user has the vehicle already')
      share(service, invited, terms)
      return {userId: invited._id}
    }
    const invitation: PendingInvitation = {
      ...terms,
      _id: service.createId(),
      shortId: service.createId().slice(0, 8),
      invitationEmailTo: email,
    }
    service.data.invitations.set(invitation._id, invitation)
    const query = new URLSearchParams({email, phone: '', invitationShortId: invitation.shortId})
    service.data.mails.push({
      to: email,
      subject: `${fullNameOf(user)} shares a vehicle with you`,
      link: `/invitation?${query}`,
      sentAt: new Date(service.clock.now()).toISOString(),
    })
    return toInvitation(invitation)
  })

  signedIn('PUT /share', ({user, body}) => {
    const {vehicleId, sharedUserId, role} = read(roleSchema, body)
    ownVehicle(service, {user, parameters: {vehicleId}})
    if (sharedUserId === user._id) throw badRequest('The owner keeps their role')
    const shared = sharedUser(vehicleId, sharedUserId)
    shared.account.vehicles = shared.account.vehicles.map(entry =>
      entry.vehicleId === vehicleId ? {...entry, role} : entry,
    )
    service.realtime.toUser(sharedUserId, 'shareUpdate', {role, vehicleId})
  })

  signedIn('DELETE /share', ({user, body}) => {
    const {vehicleId, userId} = read(unshareSchema, body)
    const call = {user, parameters: {vehicleId}}
    // Users may always leave a vehicle themselves; only its owner sends others away.
    const vehicle = userId === user._id ? readableVehicle(service, call) : ownVehicle(service, call)
    if (userId === vehicle.primaryUser.userId) throw badRequest('The owner keeps the vehicle')
    revokeRole(service.data, sharedUser(vehicleId, userId), vehicleId)
    service.realtime.toUser(userId, 'unshare', {vehicleId})
  })

  signedIn('DELETE /invitations/:id', ({user, parameters}) => {
    const invitation = service.data.invitations.get(parameters.id)
    if (!invitation) throw notFound('No such invitation')
    ownVehicle(service, {user, parameters: {vehicleId: invitation.vehicleId}})
    service.data.invitations.delete(invitation._id)
  })
}
