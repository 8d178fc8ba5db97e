import {array, boolean, object, string} from 'yup'

import {setOffSoon} from '../driving/driveNotifications'
import {readableVehicle} from '../service/access'
import type {Message, User} from '../service/data'
import {read} from '../service/input'
import {readPatch} from '../service/patch'
import type {Query} from '../service/query'
import type {Family} from '../service/Service'
import {badRequest, notFound} from '../service/ServiceError'
import {countUnviewed} from '../service/vehicleView'
import type {AlertMessage, BannerMessage} from '../types'

const PAGE = 50

const idsSchema = array(string().required()).required()
const phoneSchema = object({
  regId: string().defined(),
  deviceId: string().required(),
  platform: string().required(),
  isActive: boolean().required(),
}).required()

const describe = (message: Message): AlertMessage | BannerMessage => {
  const {_id, viewed, content} = message
  const time = new Date(message.createdAt).toISOString()
  if (message.channel === 'banner') {
    return {_id, viewed, content, createdAt: time, meta: message.meta}
  }
  const {source, archived, type} = message
  return {_id, source, type, archived, viewed, content, created_at: time}
}

const fits = (message: Message, query: Query) => {
  const sources = query.list('source')
  const archived = query.flag('archived')
  const viewed = query.flag('viewed')
  return (
    message.channel === query.text('channel') &&
    (message.channel === 'banner' || message.vehicleId === query.text('vehicleId')) &&
    (sources.length === 0 || sources.includes(message.source)) &&
    (archived === undefined || message.archived === archived) &&
    (viewed === undefined || message.viewed === viewed)
  )
}

const view = (message: Message) => {
  message.viewed = true
}
const pin = (message: Message) => {
  message.archived = true
  message.viewed = true
}
const unpin = (message: Message) => {
  message.archived = false
}

export const messages: Family = ({signedIn}, service) => {
  const remove = ({_id}: Message) => service.data.messages.delete(_id)

  const own = (user: User) =>
    [...service.data.messages.values()].filter(message => message.userId === user._id)

  const ownMessage = (user: User, id: string) => {
    const message = service.data.messages.get(id)
    if (message?.userId !== user._id) throw notFound('No such message')
    return message
  }

  signedIn('GET /useraccounts/messages', ({user, query}) => {
    const newestFirst = own(user)
      .filter(message => fits(message, query))
      .sort((one, other) => other.createdAt - one.createdAt || (one._id < other._id ? 1 : -1))
    const before = query.text('before')
    const start = before ? newestFirst.findIndex(message => message._id === before) + 1 : 0
    if (before && start === 0) return []
    const limit = query.number('limit') ?? PAGE
    return newestFirst.slice(start, start + limit).map(describe)
  })

  signedIn('DELETE /messages/:id', ({user, parameters}) => {
    remove(ownMessage(user, parameters.id))
  })

  signedIn('PATCH /messages/:id', ({user, parameters, body}) => {
    const message = ownMessage(user, parameters.id)
    for (const {value} of readPatch(body, {'/archived': boolean().required()})) {
      if (value === true) pin(message)
      else unpin(message)
    }
  })

  /** Ids that are gone by now are passed over: the whole list would fail otherwise. */
  const forListed = (user: User, body: unknown, change: (message: Message) => unknown) => {
    const ids = new Set(read(idsSchema, body))
    for (const message of own(user)) if (ids.has(message._id)) change(message)
  }
  signedIn('POST /messages/mark-viewed', ({user, body}) => forListed(user, body, view))
  signedIn('POST /messages/mark-deleted', ({user, body}) => forListed(user, body, remove))
  signedIn('POST /messages/mark-archived', ({user, body, query}) =>
    forListed(user, body, query.flag('archived') === false ? unpin : pin),
  )

  signedIn('GET /vehicles/:vehicleId/messages/unviewed-count', call =>
    countUnviewed(service, call.user, readableVehicle(service, call)),
  )

  const forFitting = (
    user: User,
    vehicleId: string,
    query: Query,
    change: (message: Message) => unknown,
  ) => {
    if (!query.text('channel')) throw badRequest('"channel" is needed')
    const ofVehicle = query.with({vehicleId})
    for (const message of own(user)) if (fits(message, ofVehicle)) change(message)
  }
  signedIn('POST /vehicles/:vehicleId/messages/markViewed', call => {
    forFitting(call.user, readableVehicle(service, call)._id, call.query, view)
  })
  signedIn('POST /vehicles/:vehicleId/messages/markDeleted', call => {
    forFitting(call.user, readableVehicle(service, call)._id, call.query, remove)
  })

  signedIn('PUT /notifications/phoneregistration', ({user, body}) => {
    const {deviceId, regId, platform, isActive} = read(phoneSchema, body)
    if (!isActive) {
      user.phones.delete(deviceId)
      return
    }
    if (user.phones.size === 0) setOffSoon(service, user)
    user.phones.set(deviceId, {regId, platform})
  })
}
