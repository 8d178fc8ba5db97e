import {object, string} from 'yup'

import {changeableVehicle, readableVehicle} from '../service/access'
import {read} from '../service/input'
import {readOffset} from '../service/localTime'
import type {Query} from '../service/query'
import type {Family, Service} from '../service/Service'
import {badRequest, notFound} from '../service/ServiceError'
import type {RoutePoint} from '../types'
import {daysOfMonth, monthsWithTrips, startOf} from './calendar'
import {bandColour, colourRoute, limitColour} from './colouring'
import {listEvents} from './events'
import {aggregateTrips} from './statistics'
import {type Colouring, describeTrip, plainRoute} from './summary'
import {lastPoint, type TripRecord} from './TripRecord'

const tagSchema = object({id: string().required()}).required()

const tripsOf = ({data}: Service, vehicleId: string) =>
  [...data.trips.values()].filter(trip => trip.vehicleId === vehicleId)

const endOf = (trip: TripRecord) => Date.parse(trip.end?.timestamp ?? lastPoint(trip).timestamp)

function findTrip(trips: TripRecord[], query: Query): TripRecord | undefined {
  const id = query.text('_id')
  if (id) return trips.find(trip => trip._id === id)
  const time = query.time('containsTime')
  const fitting =
    time === undefined ? trips : trips.filter(trip => startOf(trip) <= time && time <= endOf(trip))
  return fitting.toSorted((one, other) => startOf(other) - startOf(one))[0]
}

const readNumber = (text: string, name: string) => {
  const value = Number(text)
  if (!Number.isInteger(value)) throw badRequest(`"${name}" must be a whole number`)
  return value
}

export const trips: Family = ({signedIn}, service) => {
  signedIn('GET /vehicles/:vehicleId/tripLegs/months', call => {
    const {_id} = readableVehicle(service, call)
    const offset = readOffset(call.query.text('referenceFrame'))
    return {months: monthsWithTrips(tripsOf(service, _id), offset)}
  })

  signedIn('GET /vehicles/:vehicleId/drive/aggregated/:year/:month', call => {
    const {_id} = readableVehicle(service, call)
    return {
      days: daysOfMonth(tripsOf(service, _id), {
        year: readNumber(call.parameters.year, 'year'),
        month: readNumber(call.parameters.month, 'month'),
        offsetMinutes: readOffset(call.query.text('referenceFrame')),
      }),
    }
  })

  signedIn('GET /vehicles/:vehicleId/triplegs/summary', call => {
    const {_id: vehicleId} = readableVehicle(service, call)
    const {query, user} = call
    const trip = findTrip(tripsOf(service, vehicleId), query)
    if (!trip) throw notFound('No such trip')

    const isOwn = (record: {vehicleId: string}) => record.vehicleId === vehicleId
    const showsLimits = query.flag('speedlimit') && trip.end !== undefined
    const colour = (points: RoutePoint[]): Colouring => {
      if (showsLimits) {
        const alerts = [...service.data.driveAlerts.values()].find(
          record => isOwn(record) && record.createdBy === user._id,
        )
        const threshold = alerts?.speedLimits.threshold ?? 0
        return {speedLimits: colourRoute(points, limitColour(threshold))}
      }
      if (!query.flag('bands') && !query.flag('speedlimit')) return plainRoute(points)
      const own = [...service.data.speedBands.values()].find(
        record => isOwn(record) && record.userId === user._id,
      )
      const defaultColour = query.text('defaultColor') ?? '#9e9e9e'
      return {bands: colourRoute(points, bandColour(own?.bands ?? [], defaultColour))}
    }
    const until = query.time('filterEndDate')
    const described = describeTrip(trip, colour, until)
    return {...described, events: listEvents(trip, described.summary, user, until)}
  })

  const tripOf = (vehicleId: string, tripId: string) => {
    const trip = service.data.trips.get(tripId)
    if (trip?.vehicleId !== vehicleId) throw notFound('No such trip')
    return trip
  }

  signedIn('DELETE /vehicles/:vehicleId/triplegs/:tripId', call => {
    const {_id} = changeableVehicle(service, call)
    service.data.trips.delete(tripOf(_id, call.parameters.tripId)._id)
  })

  signedIn('POST /vehicles/:vehicleId/triplegs/:tripId/tags', call => {
    const {_id} = readableVehicle(service, call)
    const trip = tripOf(_id, call.parameters.tripId)
    const {id} = read(tagSchema, call.body)
    if (!call.user.account.tripLegTags?.[id]) throw notFound('No such tag')
    if (!trip.tagIds.includes(id)) trip.tagIds.push(id)
  })

  signedIn('DELETE /vehicles/:vehicleId/triplegs/:tripId/tags/:tagId', call => {
    const {_id} = readableVehicle(service, call)
    const trip = tripOf(_id, call.parameters.tripId)
    trip.tagIds = trip.tagIds.filter(id => id !== call.parameters.tagId)
  })

  signedIn('GET /vehicles/:vehicleId/drive/aggregate', call => {
    const {_id} = readableVehicle(service, call)
    const from = call.query.time('startdate') ?? 0
    const until = call.query.time('enddate') ?? Number.POSITIVE_INFINITY
    const tags = call.query.list('tags')
    return aggregateTrips(
      tripsOf(service, _id).filter(
        trip =>
          startOf(trip) >= from &&
          startOf(trip) <= until &&
          (tags.length === 0 || trip.tagIds.some(id => tags.includes(id))),
      ),
    )
  })
}
