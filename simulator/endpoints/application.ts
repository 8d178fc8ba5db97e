import {mixed, object, string} from 'yup'

import {addressAt} from '../city/roads'
import {read} from '../service/input'
import type {Family} from '../service/Service'
import {badRequest} from '../service/ServiceError'

const isVersion = (value: unknown): value is string | number =>
  typeof value === 'string' || typeof value === 'number'

const installedVersionSchema = object({
  platform: string().required(),
  // iOS has a text, Android a number.
  OSVersion: mixed(isVersion).required(),
  binaryVersion: string().required(),
  jsBundleVersion: string(),
}).required()

/** Calls about the application itself, which need no record. */
export const application: Family = ({open, signedIn}, service) => {
  open('HEAD /ping', () => undefined)
  open('GET /ping', () => undefined)
  const notices = () => ({response: {notices: service.data.notices}})
  open('GET /statuscheck', notices)
  // The same list at a second address, which the application asks when the first one fails.
  open('GET /notices', notices)
  open('POST /app-info', ({body}) => {
    read(installedVersionSchema, body)
    return service.data.applicationUpdate
  })
  open('POST /log', ({body}) => {
    read(object({source: mixed(), method: mixed(), message: mixed()}).required(), body)
  })

  signedIn('GET /geocode/reverse', ({query}) => {
    const latitude = query.number('lat')
    const longitude = query.number('lon')
    if (latitude === undefined || longitude === undefined)
      throw badRequest('lat and lon are needed')
    return addressAt({latitude, longitude})
  })
}
