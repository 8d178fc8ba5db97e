import {array, boolean, mixed, number, object, string} from 'yup'

import {readableVehicle} from '../service/access'
import type {User} from '../service/data'
import {read} from '../service/input'
import type {Family} from '../service/Service'
import {badRequest, notFound} from '../service/ServiceError'
import type {CircleShape, Fence, PolygonShape} from '../types'

const DAY = 86_400

const isNumber = (value: unknown) => typeof value === 'number' && Number.isFinite(value)
const isPosition = (value: unknown) =>
  Array.isArray(value) && value.length === 2 && value.every(isNumber)

const circleSchema = object({
  radius: number().positive().required(),
  loc: object({coordinates: mixed().test(isPosition).required()}).required(),
})
const polygonSchema = object({
  loc: object({
    coordinates: array(mixed().test(isPosition).required()).min(4).required(),
  }).required(),
})

const isShape = (value: unknown): value is CircleShape | PolygonShape =>
  typeof value === 'object' &&
  value !== null &&
  'type' in value &&
  ((value.type === 'CIRCLE' && circleSchema.isValidSync(value, {strict: true})) ||
    (value.type === 'POLYGON' && polygonSchema.isValidSync(value, {strict: true})))

const secondOfDay = () => number().min(0).max(DAY).nullable().defined()
const fenceSchema = object({
  type: mixed<Fence['type']>().oneOf(['GEO', 'TIME']).required(),
  name: string().defined(),
  isActive: boolean().required(),
  event: array(string().oneOf(['ENTER', 'EXIT', 'WITHIN']).required()).required(),
  actions: array(string().required()).required(),
  schedule: array(
    object({
      dayOfWeek: number().integer().min(0).max(6).required(),
      timeFrom: secondOfDay(),
      timeTo: secondOfDay(),
    }),
  ).required(),
  shape: mixed<CircleShape | PolygonShape>(isShape),
  tags: array(string().required()),
}).required()

/** Geo-zones and curfews, each of the user who drew it. Members unknown here are kept. */
export const fences: Family = ({signedIn}, service) => {
  const readFence = (body: unknown) => {
    const fence = read(fenceSchema, body)
    if (fence.type === 'GEO' && !fence.shape) throw badRequest('A geo-zone needs a shape')
    return {
      ...fence,
      schedule: fence.schedule.map(entry => ({_id: service.createId(), ...entry})),
    }
  }
  const ownFence = (user: User, id: string) => {
    const fence = service.data.fences.get(id)
    if (fence?.createdBy !== user._id) throw notFound('No such fence')
    return fence
  }

  signedIn('GET /vehicles/:vehicleId/fences', call => {
    const {_id} = readableVehicle(service, call)
    const type = call.query.text('type')
    return [...service.data.fences.values()].filter(
      fence =>
        fence.vehicleId === _id &&
        fence.createdBy === call.user._id &&
        (!type || fence.type === type),
    )
  })

  signedIn('POST /vehicles/:vehicleId/fences', call => {
    const vehicle = readableVehicle(service, call)
    const fence = {
      ...readFence(call.body),
      _id: service.createId(),
      vehicleId: vehicle._id,
      createdBy: call.user._id,
    }
    service.data.fences.set(fence._id, fence)
    return fence
  })

  signedIn('PUT /fences/:id', ({user, parameters, body}) => {
    const {_id, vehicleId, createdBy} = ownFence(user, parameters.id)
    const fence = {...readFence(body), _id, vehicleId, createdBy}
    service.data.fences.set(_id, fence)
    return fence
  })

  signedIn('DELETE /fences/:id', ({user, parameters}) => {
    service.data.fences.delete(ownFence(user, parameters.id)._id)
  })
}
