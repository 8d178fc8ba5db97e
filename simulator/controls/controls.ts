import {array, boolean, mixed, number, object, string} from 'yup'
import {moveProvisioning} from '../driving/provisioning'
import {bindDevice} from '../endpoints/devices'
import {drawBarcode} from '../pictures/barcode'
import {describeSeed} from '../seed/describeSeed'
import {roleOf} from '../service/access'
import {toIso} from '../service/clock'
import type {User, Vehicle} from '../service/data'
import {read} from '../service/input'
import type {createJournal} from '../service/journal'
import {applyPatch, readOperations} from '../service/patch'
import {addMessage, sendPush} from '../service/pushes'
import {Reply, type Router} from '../service/router'
import {type createRules, ruleSchema} from '../service/rules'
import type {Service} from '../service/Service'
import {badRequest, notFound} from '../service/ServiceError'
import {expireTokens} from '../service/sessions'
import {findUserByEmail} from '../service/users'
import {changeVehicle} from '../service/vehicleChanges'
import {recordTrips} from '../trips/history'
import {PROVISIONING_STEPS, type ProvisioningStep, type Role, SOURCES, type Source} from '../types'
import {startFleet} from './fleet'
import {growTimeline} from './weather'

type Instruments = {
  journal: ReturnType<typeof createJournal>
  rules: ReturnType<typeof createRules>
  reset(start: {seed?: number; isLively?: boolean}): void
}

const GLIDE_LIMIT = 200
const MINUTE = 60_000
const TRIP_INTERVAL = 5000

/** Each control with what it takes, as GET /sim lists them. */
const CONTROLS = {
  'POST /sim/reset':
    '{seed?, isLively?: whether users hear of drives, as after npm start}: all data as at the start; drops rules and journal',
  'POST /sim/rule':
    '{method?, path, delay?, status?, body?, headers?, cut?, times?}: for calls and batch items; * stands for any text, later rules win',
  'DELETE /sim/rule': 'drops all rules',
  'GET /sim/journal': 'every call received; DELETE empties it',
  'POST /sim/session': '{user, expire?, renew?, changeChecksum?, dateShiftMs?}',
  'POST /sim/socket': '{drop?, refuse?, topic?, text?}',
  'POST /sim/push':
    '{user, message: {title, body, href?, vehicleId?, source?, type?, isSupport?}, opened?}',
  'POST /sim/messages':
    '{user, vehicleId, count, source?}: so many more notifications, one a minute',
  'POST /sim/banner':
    '{user, message: {title, body, href}, meta?: {eventId?, nextPaymentAttempt?, card?: {brand, last4}}}',
  'POST /sim/notice':
    '{subject, text, id?}: news about the service; an id that exists gets an update',
  'POST /sim/provisioning': '{id: of the vehicle, step}',
  'POST /sim/device':
    '{imei, health?: {isHealthy, rssi?} or null, finishActivation?, vehicleId?: the new vehicle}',
  'POST /sim/drive':
    '{vehicleId, action: start, pause, resume, stop, gap, leap, oldReport or silence, intervalMs?, hasMissedFix?, minutes?}',
  'POST /sim/trip': '{vehicleId, points}: a past trip of that length, one point every 5 seconds',
  'POST /sim/vehicle': '{id, patch: JSON Patch of the vehicle, role?: {user, role}}',
  'POST /sim/weather': '{id}: the timeline of this alert grows',
  'POST /sim/fleet': '{user, count, intervalMs?}: so many more vehicles that drive; 0 removes them',
  'GET /sim/mails': 'reset links and invitations',
  'GET /sim/barcode/{imei}': "a picture of the device's barcode, for a camera",
}

const resetSchema = object({seed: number().integer(), isLively: boolean()})
const sessionSchema = object({
  user: string(),
  expire: boolean(),
  renew: boolean(),
  changeChecksum: boolean(),
  dateShiftMs: number(),
}).required()
const socketSchema = object({
  drop: boolean(),
  refuse: boolean(),
  topic: string(),
  text: string().defined().optional(),
}).required()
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
const provisioningSchema = object({
  id: string().required(),
  step: mixed<ProvisioningStep>().oneOf(PROVISIONING_STEPS).required(),
}).required()
const deviceSchema = object({
  imei: string().required(),
  health: object({isHealthy: boolean().required(), rssi: number()}).nullable().default(undefined),
  finishActivation: boolean(),
  vehicleId: string(),
}).required()
const driveSchema = object({
  vehicleId: string().required(),
  action: string()
    .oneOf(['start', 'pause', 'resume', 'stop', 'gap', 'leap', 'oldReport', 'silence'])
    .required(),
  intervalMs: number().min(100),
  hasMissedFix: boolean(),
  minutes: number().positive(),
}).required()
const tripSchema = object({
  vehicleId: string().required(),
  points: number().integer().min(2).max(100_000).required(),
}).required()
const vehicleSchema = object({
  id: string().required(),
  patch: array().default([]),
  role: object({
    user: string().required(),
    role: mixed<Role>().oneOf(['admin', 'viewer']).required(),
  }).default(undefined),
}).required()
const fleetSchema = object({
  user: string().required(),
  count: number().integer().min(0).max(1000).required(),
  intervalMs: number().min(100),
}).required()

/** What tests and developers do to the service from outside; the application knows none of it. */
export function addControls(
  {open}: Router,
  service: Service,
  {journal, rules, reset}: Instruments,
) {
  const findUser = (idOrEmail: string): User => {
    const user = service.data.users.get(idOrEmail) ?? findUserByEmail(service.data, idOrEmail)
    if (!user) throw notFound(`There is no user ${idOrEmail}`)
    return user
  }
  const findVehicle = (id: string): Vehicle => {
    const vehicle = service.data.vehicles.get(id)
    if (!vehicle) throw notFound(`There is no vehicle ${id}`)
    return vehicle
  }

  open('GET /sim', () => ({controls: CONTROLS, ...describeSeed(service)}))
  open('POST /sim/reset', ({body}) => reset(read(resetSchema, body ?? {})))
  open('POST /sim/rule', ({body}) => rules.add(read(ruleSchema.required(), body)))
  open('DELETE /sim/rule', () => rules.clear())
  open('GET /sim/journal', () => journal.entries())
  open('DELETE /sim/journal', () => journal.clear())
  open('GET /sim/mails', () => service.data.mails)
  open('GET /sim/barcode/:imei', ({parameters: {imei}}) => {
    if (!service.data.devices.has(imei)) throw notFound(`There is no device ${imei}`)
    return new Reply(drawBarcode(imei), 200, {'content-type': 'image/svg+xml'})
  })

  open('POST /sim/session', ({body}) => {
    const {user: name, expire, renew, changeChecksum, dateShiftMs} = read(sessionSchema, body)
    if (dateShiftMs !== undefined) service.dateShift = dateShiftMs
    if (name === undefined) return
    const user = findUser(name)
    if (expire) expireTokens(user)
    if (changeChecksum) user.session.generation += 1
    if (renew) user.session.renewSoon = true
  })

  open('POST /sim/socket', ({body}) => {
    const {drop, refuse, topic, text} = read(socketSchema, body)
    if (refuse !== undefined) service.realtime.refuse(refuse)
    if (drop) service.realtime.drop()
    if (topic !== undefined) service.realtime.sendText(topic, text ?? '')
  })

  open('POST /sim/push', ({body}) => {
    const {user: name, message, opened} = read(pushSchema, body)
    const user = findUser(name)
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
  })

  open('POST /sim/banner', ({body}) => {
    const {user: name, message, meta} = read(bannerSchema, body)
    const user = findUser(name)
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
  })

  open('POST /sim/messages', ({body}) => {
    const {user, vehicleId, count, source} = read(messagesSchema, body)
    const userId = findUser(user)._id
    for (let number = 1; number <= count; number += 1) {
      const message = addMessage(service, userId, {
        channel: 'push',
        vehicleId: findVehicle(vehicleId)._id,
        source,
        type: 'MILES_DRIVEN',
        content: {title: `Notification ${number}`, payload: `One of ${count}`},
        meta: {},
      })
      message.createdAt -= (count - number) * MINUTE
    }
  })

  open('POST /sim/notice', ({body}) => {
    const {subject, text, id = service.createId()} = read(noticeSchema, body)
    const {notices} = service.data
    const known = notices.find(notice => notice.id === id)
    const updates = [...(known?.updates ?? []), {content: text}]
    const updated_at = toIso(service.clock.now())
    const notice = {id, subject, updated_at, updates, link: `${service.address}/service-news`}
    service.data.notices = [...notices.filter(other => other !== known), notice]
    return {id}
  })

  open('POST /sim/provisioning', ({body}) => {
    const {id, step} = read(provisioningSchema, body)
    const vehicle = findVehicle(id)
    vehicle.deviceProvisioning ??= {_id: service.createId(), history: [], step}
    moveProvisioning(service, vehicle, step)
  })

  open('POST /sim/device', ({body}) => {
    const {imei, health, finishActivation, vehicleId} = read(deviceSchema, body)
    const device = service.data.devices.get(imei)
    if (!device) throw notFound(`There is no device ${imei}`)
    if (health === null) delete device.health
    if (health) {
      device.health = {
        location: {address: '', lat: 0, lon: 0},
        ...device.health,
        ...health,
        lastCheckIn: toIso(service.clock.now()),
      }
    }
    const next = finishActivation ? device.awaitedBy : vehicleId
    if (finishActivation && !next) throw badRequest('No vehicle awaits this device')
    if (!next) return
    device.needsSubscription = false
    bindDevice(service, device, findVehicle(next))
  })

  open('POST /sim/drive', ({body}) => {
    const {
      vehicleId,
      action,
      intervalMs,
      hasMissedFix = false,
      minutes = 6,
    } = read(driveSchema, body)
    const {drives} = service
    const vehicle = findVehicle(vehicleId)
    if (action === 'start') {
      drives.start(vehicle, intervalMs === undefined ? {} : {intervalMs})
      return
    }
    if (!drives.isDriving(vehicleId)) throw badRequest('This vehicle is not driving')
    if (action === 'pause') drives.pause(vehicleId)
    if (action === 'resume') drives.resume(vehicleId)
    if (action === 'stop') drives.park(vehicleId)
    if (action === 'gap') drives.gap(vehicleId, 12_000, hasMissedFix)
    if (action === 'leap') drives.leap(vehicleId, GLIDE_LIMIT * 1.5)
    if (action === 'oldReport') drives.repeatOldReport(vehicleId)
    if (action === 'silence') drives.fallSilent(vehicleId, minutes * MINUTE)
  })

  open('POST /sim/trip', ({body}) => {
    const {vehicleId, points} = read(tripSchema, body)
    const minutes = ((points - 1) * TRIP_INTERVAL) / MINUTE
    const start = service.clock.now() - (minutes + 120) * MINUTE
    const vehicle = {vehicleId: findVehicle(vehicleId)._id, intervalMs: TRIP_INTERVAL}
    const {trips} = recordTrips(service.random, vehicle, [{start, minutes}])
    for (const trip of trips) service.data.trips.set(trip._id, trip)
    return {_id: trips[0]?._id}
  })

  open('POST /sim/vehicle', ({body}) => {
    const {id, patch, role} = read(vehicleSchema, body)
    const vehicle = findVehicle(id)
    const operations = readOperations(patch)
    const hasReadings = operations.some(({path}) => path.startsWith('/stats'))
    changeVehicle(service, vehicle, () => applyPatch(vehicle, operations))
    if (hasReadings) {
      vehicle.stats = {...vehicle.stats, lastUpdated: toIso(service.clock.now())}
      service.realtime.toVehicle(id, 'update', {stats: vehicle.stats})
    }
    if (!role) return
    const user = findUser(role.user)
    if (!roleOf(user, id)) throw badRequest('This user does not have the vehicle')
    user.account.vehicles = user.account.vehicles.map(entry =>
      entry.vehicleId === id ? {...entry, role: role.role} : entry,
    )
    service.realtime.toUser(user._id, 'shareUpdate', {role: role.role, vehicleId: id})
  })

  open('POST /sim/weather', ({body}) => {
    growTimeline(service, read(object({id: string().required()}).required(), body).id)
  })

  open('POST /sim/fleet', ({body}) => {
    const {user, count, intervalMs = 5000} = read(fleetSchema, body)
    return startFleet(service, findUser(user), {count, intervalMs})
  })
}
