import {omit, pick} from 'es-toolkit'

import type {Area, Coordinate, Role, VehicleDocument} from '../types'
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
  'GET /vehicles/{id}/triplegs/summary summary.route': varyPoints,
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

/** Sends everything in its other forms, which mean the same. */
export function createOtherForms() {
  let areUsed = false
  return {
    use(wanted: boolean) {
      areUsed = wanted
    },
    apply(call: Incoming, reply: Reply) {
      if (!areUsed) return reply
      const body = changeFields(call, reply.body, (field, value) => {
        const [, change] = Object.entries(OTHER_FORMS).find(([name]) => isNamed(field, name)) ?? []
        return change ? change(value as never) : value
      })
      return new Reply(body, reply.status, reply.headers)
    },
  }
}
