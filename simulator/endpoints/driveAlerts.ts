import {array, boolean, number, object, type Schema, string} from 'yup'

import {readableVehicle} from '../service/access'
import {read} from '../service/input'
import {applyPatch, type Patchable, readPatch} from '../service/patch'
import {alertsOf} from '../service/roles'
import type {Family} from '../service/Service'
import {badRequest, notFound} from '../service/ServiceError'

const enabled = boolean().required()
const value = number().min(0).required()
const level = string().oneOf(['excessive', 'moderate', 'light']).required()

const RULES = ['tripStart', 'tripEnd', 'dtc', 'disconnect', 'weather', 'battery', 'speedLimits']
const LEVELS = ['hardAcceleration', 'hardBraking']
const AMOUNTS = ['fuelLevel', 'milesDriven', 'maxSpeed', 'idleEvent', 'idleTime']

const at = (folder: string, names: string[], member: string, schema: Schema): Patchable =>
  Object.fromEntries(names.map(name => [`${folder}/${name}/${member}`, schema]))

const CONTACTS = '/incidentDetection/contacts/'
const patchable: Patchable = {
  ...at('', ['incidentDetection', ...RULES], 'enabled', enabled),
  ...at('/tripSummary', ['fuelEconomy', ...LEVELS, ...AMOUNTS], 'enabled', enabled),
  ...at('/tripSummary', LEVELS, 'value', level),
  ...at('/tripSummary', AMOUNTS, 'value', value),
  [`${CONTACTS}*`]: string().required(),
  '/battery/threshold': string().oneOf(['low', 'critical']).required(),
  '/speedLimits': object({enabled, threshold: value}).required(),
  '/speedLimits/threshold': value,
  '/tripSummary/fuelEconomy/valueMin': value,
  '/tripSummary/fuelEconomy/valueMax': value,
  '/tripSummary/maxSpeed': object({enabled, value}).required(),
}

const weatherSchema = object({
  vehicleIds: array(string().required()).required(),
  update: object({enabled}).required(),
}).required()

/** The notification rules of each user for each vehicle. */
export const driveAlerts: Family = ({signedIn}, service) => {
  signedIn('GET /drive-alerts', ({user, query}) => {
    const vehicleId = query.text('vehicleId')
    const own = [...service.data.driveAlerts.values()].filter(
      alerts => alerts.createdBy === user._id,
    )
    if (!vehicleId) return own
    readableVehicle(service, {user, parameters: {vehicleId}})
    return own.find(alerts => alerts.vehicleId === vehicleId)
  })

  signedIn('PATCH /drive-alerts/:id', ({user, parameters, body}) => {
    const alerts = service.data.driveAlerts.get(parameters.id)
    if (alerts?.createdBy !== user._id) throw notFound('No such notification rules')
    const operations = readPatch(body, patchable)
    if (operations.some(({op, path}) => op === 'remove' && !path.startsWith(CONTACTS))) {
      throw badRequest('A rule can be switched off, but not removed')
    }
    applyPatch(alerts, operations)
  })

  signedIn('PUT /drive-alerts/weather', ({user, body}) => {
    const {vehicleIds, update} = read(weatherSchema, body)
    const changed = vehicleIds.map(vehicleId => alertsOf(service.data, user._id, vehicleId))
    if (changed.includes(undefined)) throw notFound('No such vehicle')
    for (const alerts of changed) if (alerts) alerts.weather.enabled = update.enabled
  })
}
