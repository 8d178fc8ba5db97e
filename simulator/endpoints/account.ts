import {object, string} from 'yup'

import type {User} from '../service/data'
import {read} from '../service/input'
import {hashPassword, isPassword} from '../service/passwords'
import {applyPatch, readPatch} from '../service/patch'
import {removeVehicle, revokeRole} from '../service/roles'
import {Reply} from '../service/router'
import type {Family} from '../service/Service'
import {badRequest, notFound} from '../service/ServiceError'
import {issueToken} from '../service/sessions'
import {createUser, findUserByEmail} from '../service/users'
import type {Tag} from '../types'
import {describeSignIn} from './session'
import {acceptInvitation} from './sharing'

const HOUR = 3_600_000

const registrationSchema = object({
  localUser: object({
    firstName: string().required(),
    lastName: string().required(),
    email: string().email().required(),
    password: string().required(),
  }).required(),
  phoneNumber: string(),
  locale: string(),
  invitationShortId: string(),
}).required()

const passwordChangeSchema = object({
  oldPassword: string().required(),
  newPassword: string().required(),
}).required()

const colour = () => string().required()
const tagSchema = object({
  name: string(),
  color: colour(),
  createdDate: string().required(),
}).required()

const patchable = {
  '/phoneNumber': string().required(),
  '/preferredUnits': string().oneOf(['imperial', 'metric']).required(),
  '/preferredFuelEconomyUnits': string().oneOf(['mpg', 'kml', 'l100km']).required(),
}

export const account: Family = ({open, signedIn}, service) => {
  open('POST /useraccounts', ({body}) => {
    const {localUser, phoneNumber, locale, invitationShortId} = read(registrationSchema, body)
    const {password, ...identity} = localUser
    const user = createUser(service.data, {
      _id: service.createId(),
      kind: 'localUser',
      identity: {firstName: identity.firstName, lastName: identity.lastName, email: identity.email},
      passwordHash: hashPassword(password),
      account: {locale: locale ?? 'en-US', ...(phoneNumber && {phoneNumber})},
    })
    const invitation = [...service.data.invitations.values()].find(
      pending => pending.shortId === invitationShortId,
    )
    if (invitation) acceptInvitation(service, invitation, user)
    const token = issueToken(service, user)
    return new Reply({...describeSignIn(service, user), token}, 200, {authorization: token})
  })

  open('POST /useraccounts/resetpassword', ({body}) => {
    const {email} = read(object({email: string().defined()}).required(), body)
    const user = findUserByEmail(service.data, email)
    // The same answer for every address: it must not tell who has an account.
    if (!user?.passwordHash) return
    const now = service.clock.now()
    const token = service.tokens.issue({email: user.email, exp: Math.floor((now + HOUR) / 1000)})
    user.passwordReset = {token, until: now + HOUR}
    service.data.mails.push({
      to: user.email,
      subject: 'Set a new password',
      link: `/password-new?token=${token}`,
      sentAt: new Date(now).toISOString(),
    })
  })

  open('POST /useraccounts/resetpassword/:token', ({parameters, body}) => {
    const {password} = read(object({password: string().required()}).required(), body)
    const user = [...service.data.users.values()].find(
      ({passwordReset}) => passwordReset?.token === parameters.token,
    )
    if (!user?.passwordReset || user.passwordReset.until < service.clock.now()) {
      throw badRequest('This link has expired')
    }
    user.passwordHash = hashPassword(password)
    delete user.passwordReset
  })

  signedIn('GET /useraccounts', ({user}) => user.account)

  signedIn('PATCH /useraccounts', ({user, body}) => {
    applyPatch(user.account, readPatch(body, patchable))
  })

  signedIn('POST /useraccounts/changepassword', ({user, body}) => {
    const {oldPassword, newPassword} = read(passwordChangeSchema, body)
    if (!user.passwordHash || !isPassword(oldPassword, user.passwordHash)) {
      throw badRequest('The old password is wrong')
    }
    user.passwordHash = hashPassword(newPassword)
  })

  signedIn('DELETE /useraccounts/delete-account', ({user}) => {
    const {data} = service
    for (const {vehicleId} of user.account.vehicles) {
      const vehicle = data.vehicles.get(vehicleId)
      if (vehicle?.primaryUser.userId === user._id) removeVehicle(service, vehicle)
      else revokeRole(data, user, vehicleId)
    }
    user.isDeleted = true
    user.phones.clear()
    user.deviceKeys.clear()
  })

  const tagOf = (user: User, id: string): Tag => {
    const tag = user.account.tripLegTags?.[id]
    if (!tag) throw notFound('No such tag')
    return tag
  }

  signedIn('POST /useraccounts/tags/', ({user, body}) => {
    const tag = read(tagSchema, body)
    const id = service.createId()
    user.account.tripLegTags = {...user.account.tripLegTags, [id]: tag}
    return {[id]: tag}
  })

  signedIn('PATCH /useraccounts/tags/:id', ({user, parameters, body}) => {
    const tag = tagOf(user, parameters.id)
    applyPatch(tag, readPatch(body, {'/name': string().defined(), '/color': colour()}))
    return tag
  })

  signedIn('DELETE /useraccounts/tags/:id', ({user, parameters: {id}}) => {
    tagOf(user, id)
    delete user.account.tripLegTags?.[id]
    for (const record of service.data.trips.values()) {
      record.tagIds = record.tagIds.filter(tagId => tagId !== id)
    }
    for (const fence of service.data.fences.values()) {
      if (fence.tags) fence.tags = fence.tags.filter(tagId => tagId !== id)
    }
  })

  signedIn('GET /useraccounts/reviews', ({user}) => ({state: user.review}))

  signedIn('POST /useraccounts/reviews', ({user, body}) => {
    read(object({response: string().required(), content: string()}).required(), body)
    user.review = 'ineligible'
  })
}
