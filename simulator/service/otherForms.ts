import {isEqual, omit, pick} from 'es-toolkit'

import type {Area, Coordinate, Role, VehicleDocument} from '../types'
import {toIso} from './clock'
import {changeFields, isNamed} from './fields'
import {type Incoming, Reply} from './router'

/** Each point of a path in another of its forms. */
const varyPoints = (points: Coordinate[]) =>
  points.map(({latitude, longitude, ...sample}, index) => {
    const forms = [
      [latitude, longitude],
      {lat: latitude, lng: longitude, ...sample},
      {latitude, lon: longitude, ...sample},
    ]
    return forms[index % forms.length]
  })

const withoutUsualType = (area: Area) =>
  area.type === 'MultiPolygon' ? area : omit(area, ['type'])

/** What the service may send in another form than this one does, by the names that `GET /sim/gaps` lists. */
const OTHER_FORMS: Readonly<Record<string, (value: never) => unknown>> = {
  // Some devices have no other way to say that they had no position.
  'GET /vehicles/{id}/triplegs/summary summary.route': (points: Coordinate[]) => [
    ...varyPoints(points),
    [91, 181],
  ],
  'GET /vehicleevents/{id} impactSummary.gps': varyPoints,
  // A new emblem has no colours yet.
  '*avatar': (avatar: NonNullable<VehicleDocument['avatar']>) => pick(avatar, ['templateUrl']),
  // Bands that were never changed have no record of their own.
  'GET /vehicles/{id}/speedbands []._id': () => undefined,
  'GET /vehicles/{id}/sharing users[].role': (role: Role) => (role === 'admin' ? undefined : role),
  'GET /weather-alerts/geo-json-search [].geometry': withoutUsualType,
  'GET /weather-alerts/aggregate-view/{id} geometries': (areas: Area[]) =>
    areas.map(withoutUsualType),
}

const PLAIN_TEXT = {'content-type': 'text/plain'}

/** An address has no quotes then, and who has changed something hears no more than that it is done. */
function withoutJson({method}: Incoming, {body, headers, status}: Reply) {
  const isDone = method !== 'GET' && isEqual(body, {})
  return isDone || typeof body === 'string'
    ? new Reply(isDone ? 'OK' : body, status, {...PLAIN_TEXT, ...headers})
    : undefined
}

const DAY = 86_400_000

/** Sends everything in its other forms, which mean the same. */
export function createOtherForms() {
  let areUsed = false
  let isClockAhead = false
  return {
    use(wanted: boolean) {
      areUsed = wanted
    },
    apply(call: Incoming, reply: Reply) {
      if (!areUsed) return reply
      const plain = withoutJson(call, reply)
      if (plain) return plain
      const body = changeFields(call, reply.body, (field, value) => {
        const [, change] = Object.entries(OTHER_FORMS).find(([name]) => isNamed(field, name)) ?? []
        return change ? change(value as never) : value
      })
      return new Reply(body, reply.status, reply.headers)
    },
    /** A live message says null for what has not changed. The clocks of devices are ahead every other time. */
    applyToUpdate(update: Partial<VehicleDocument>) {
      if (!areUsed) return update
      const {stats, ...others} = update
      isClockAhead = !isClockAhead
      const time = stats?.lastUpdated
      const lastUpdated = time && toIso(Date.parse(time) + (isClockAhead ? DAY : 0))
      return {
        ...{nickName: null, model: null, vin: null, ...others},
        stats: stats && {battery: null, fuelLevel: null, ...stats, lastUpdated},
      }
    },
  }
}
