import {boolean, mixed, number, object, string} from 'yup'

import {toIso} from '../service/clock'
import {read} from '../service/input'
import {OWN_ADDRESS} from '../service/ownAddress'
import {addMessage, sendPush} from '../service/pushes'
import type {Service} from '../service/Service'
import {SOURCES, type Source} from '../types'
import type {Control} from './controls'
import {findUser, findVehicle} from './subjects'

const MINUTE = 60_000

const pushSchema = object({
  user: string().required(),
  opened: boolean(),
  message: object({
    title: string().required(),
    body: string().required(),
    href: string(),
    vehicleId: string(),
    source: mixed<Source>().oneOf(SOURCES),
    type: string(),
    isSupport: boolean(),
  }).required(),
}).required()
const bannerSchema = object({
  user: string().required(),
  message: object({
    title: string().required(),
    body: string().required(),
    href: string().required(),
  }).required(),
  meta: object({
    eventId: string(),
    nextPaymentAttempt: number(),
    card: object({brand: string().required(), last4: string().required()}).default(undefined),
  }),
}).required()
const messagesSchema = object({
  user: string().required(),
  vehicleId: string().required(),
  count: number().integer().min(1).max(10_000).required(),
  source: mixed<Source>().oneOf(SOURCES).default('drive'),
}).required()
const noticeSchema = object({
  subject: string().required(),
  text: string().required(),
  id: string(),
}).required()

/** Controls for the messages that the service sends to its users. */
export function addMessageControls(control: Control, service: Service) {
  control(
    'POST /sim/push',
    '{user, message: {title, body, href?, vehicleId?, source?, type?, isSupport?}, opened?}',
    ({body}) => {
      const {user: name, message, opened} = read(pushSchema, body)
      const user = findUser(service, name)
      const {title, body: payload, href, vehicleId, isSupport} = message
      const {_id} = addMessage(service, user._id, {
        channel: 'push',
        source: message.source ?? 'vehicle',
        type: message.type ?? '',
        content: {title, payload, ...(href && {data: {href}})},
        meta: {},
        ...(vehicleId && {vehicleId}),
      })
      sendPush(service, user, {
        messageId: _id,
        title,
        body: payload,
        href,
        vehicleId,
        isSupport,
        isOpened: opened,
      })
      return {_id}
    },
  )

  control(
    'POST /sim/messages',
    '{user, vehicleId, count, source?}: so many more notifications, one a minute',
    ({body}) => {
      const {user, vehicleId, count, source} = read(messagesSchema, body)
      const userId = findUser(service, user)._id
      for (let number = 1; number <= count; number += 1) {
        const message = addMessage(service, userId, {
          channel: 'push',
          vehicleId: findVehicle(service, vehicleId)._id,
          source,
          type: 'MILES_DRIVEN',
          content: {title: `Notification ${number}`, payload: `One of ${count}`},
          meta: {},
        })
        message.createdAt -= (count - number) * MINUTE
      }
    },
  )

  control(
    'POST /sim/banner',
    '{user, message: {title, body, href}, meta?: {eventId?, nextPaymentAttempt?, card?: {brand, last4}}}',
    ({body}) => {
      const {user: name, message, meta} = read(bannerSchema, body)
      const user = findUser(service, name)
      const {title, body: payload, href} = message
      const {_id} = addMessage(service, user._id, {
        channel: 'banner',
        source: 'vehicle',
        type: '',
        content: {title, payload, data: {href}},
        meta,
      })
      service.realtime.toUser(user._id, 'fetchMessages')
      return {_id}
    },
  )

  control(
    'POST /sim/notice',
    '{subject, text, id?}: news about the service; an id that exists gets an update',
    ({body}) => {
      const {subject, text, id = service.createId()} = read(noticeSchema, body)
      const {notices} = service.data
      const known = notices.find(notice => notice.id === id)
      const updates = [...(known?.updates ?? []), {content: text}]
      const updated_at = toIso(service.createMoment())
      const notice = {id, subject, updated_at, updates, link: `${OWN_ADDRESS}/service-news`}
      service.data.notices = [...notices.filter(other => other !== known), notice]
      return {id}
    },
  )
}
