import {mixed, number, object, string} from 'yup'

import {changeableVehicle, readableVehicle} from '../service/access'
import type {StoredCareEvent, Vehicle} from '../service/data'
import {careStatus} from '../service/dueDates'
import {read} from '../service/input'
import {applyPatch, type Operation, readPatch} from '../service/patch'
import type {Family} from '../service/Service'
import {badRequest, notFound} from '../service/ServiceError'
import type {CareEvent} from '../types'

const date = () => string().test(value => !value || !Number.isNaN(Date.parse(value)))
/** The service calculates "upcoming" and "overdue" itself. */
const status = () =>
  mixed<'pending' | 'completed' | 'skipped'>().oneOf(['pending', 'completed', 'skipped'])
const miles = () => number().min(0)

const optional = {
  notes: string(),
  completedAt: date(),
  odometer: miles(),
  pricePaid: number().min(0),
}
const required = {
  displayName: string().required(),
  serviceCenter: string().defined(),
  origin: string().required(),
  status: status().required(),
  dueMiles: miles().required(),
  notifyMiles: miles().required(),
  dueDate: date().required(),
  notifyDate: date().required(),
}
const careSchema = object({...required, ...optional}).required()
const patchable = Object.fromEntries(
  Object.entries({...required, ...optional, vehicleId: string()}).map(([name, schema]) => [
    `/${name}`,
    schema,
  ]),
)

/** "Remind me later" only changes the reminder. */
const isPostponement = (operations: readonly Operation[]) =>
  operations.some(({path}) => path === '/notifyDate') &&
  operations.every(({path}) => ['/status', '/notifyDate', '/origin'].includes(path))

export const care: Family = ({signedIn}, service) => {
  const describe = (vehicle: Vehicle, stored: StoredCareEvent): CareEvent => {
    const {postponedUntil: _, ...event} = stored
    const status = careStatus(stored, vehicle.stats?.odometer?.computed, service.clock.now())
    return {...event, status}
  }
  const eventOf = (vehicle: Vehicle, id: string) => {
    const event = service.data.careEvents.get(id)
    if (event?.vehicleId !== vehicle._id) throw notFound('No such care event')
    return event
  }

  signedIn('GET /vehicles/:vehicleId/careevents', call => {
    const vehicle = readableVehicle(service, call)
    return [...service.data.careEvents.values()]
      .filter(event => event.vehicleId === vehicle._id)
      .map(event => describe(vehicle, event))
  })

  signedIn('GET /vehicles/:vehicleId/careevents/:eventId', call => {
    const vehicle = readableVehicle(service, call)
    return describe(vehicle, eventOf(vehicle, call.parameters.eventId))
  })

  signedIn('POST /vehicles/:vehicleId/careevents', call => {
    const vehicle = changeableVehicle(service, call)
    const event = {
      ...read(careSchema, call.body),
      _id: service.createId(),
      vehicleId: vehicle._id,
    }
    service.data.careEvents.set(event._id, event)
    return describe(vehicle, event)
  })

  signedIn('PATCH /vehicles/:vehicleId/careevents/:eventId', call => {
    const vehicle = changeableVehicle(service, call)
    const event = eventOf(vehicle, call.parameters.eventId)
    const operations = readPatch(call.body, patchable)
    if (operations.some(({path, value}) => path === '/vehicleId' && value !== vehicle._id)) {
      throw badRequest('A care event stays with its vehicle')
    }
    applyPatch(event, operations)
    event.postponedUntil = isPostponement(operations) ? event.notifyDate : undefined
    return describe(vehicle, event)
  })

  signedIn('DELETE /vehicles/:vehicleId/careevents/:eventId', call => {
    const vehicle = changeableVehicle(service, call)
    service.data.careEvents.delete(eventOf(vehicle, call.parameters.eventId)._id)
  })
}
