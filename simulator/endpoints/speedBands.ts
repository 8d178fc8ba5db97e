import {array, number, object, string} from 'yup'

import {readableVehicle} from '../service/access'
import {read} from '../service/input'
import {bandsOf} from '../service/roles'
import type {Family} from '../service/Service'
import {notFound} from '../service/ServiceError'

const bandsSchema = object({
  bands: array(object({speed: number().min(0).required(), color: string().required()}))
    .max(6)
    .required(),
}).required()

/** Each user has their own colours for a vehicle. */
export const speedBands: Family = ({signedIn}, service) => {
  const ownBands = (userId: string, vehicleId: string) => {
    const own = bandsOf(service.data, userId, vehicleId)
    if (!own) throw notFound('No speed bands')
    return own
  }
  const sortBands = (body: unknown) =>
    read(bandsSchema, body).bands.toSorted((one, other) => one.speed - other.speed)

  signedIn('GET /vehicles/:vehicleId/speedbands', call => {
    const {_id} = readableVehicle(service, call)
    return [ownBands(call.user._id, _id)]
  })

  signedIn('POST /vehicles/:vehicleId/speedbands', call => {
    const {_id} = readableVehicle(service, call)
    const own = ownBands(call.user._id, _id)
    own.bands = sortBands(call.body)
    return own
  })

  signedIn('PUT /vehicles/:vehicleId/speedbands/:id', call => {
    const {_id} = readableVehicle(service, call)
    const own = ownBands(call.user._id, _id)
    if (own._id !== call.parameters.id) throw notFound('No such speed bands')
    own.bands = sortBands(call.body)
    own.__v += 1
    return own
  })
}
