import {array, boolean, number, object, string} from 'yup'
import {readableVehicle} from '../service/access'
import {read} from '../service/input'
import {applyPatch, type Patchable, readPatch} from '../service/patch'
import {alertsOf} from '../service/roles'
import type {Family} from '../service/Service'
import {notFound} from '../service/ServiceError'

const enabled = boolean().required()
const value = number().min(0).required()
const level = string().oneOf(['excessive', 'moderate', 'light']).required()

const patchable: Patchable = {
  ...Object.fromEntries(
    ['incidentDetection', 'tripStart', 'tripEnd', 'dtc', 'disconnect', 'weather', 'battery'].map(
      rule => [`/${rule}/enabled`, enabled],
    ),
  ),
  '/incidentDetection/contacts/*': string().required(),
  '/battery/threshold': string().oneOf(['low', 'critical']).required(),
  '/speedLimits': object({enabled, threshold: value}).required(),
  '/speedLimits/enabled': enabled,
  '/speedLimits/threshold': value,
  '/tripSummary/*/enabled': enabled,
  '/tripSummary/hardAcceleration/value': level,
  '/tripSummary/hardBraking/value': level,
  '/tripSummary/*/value': value,
  '/tripSummary/fuelEconomy/valueMin': value,
  '/tripSummary/fuelEconomy/valueMax': value,
  '/tripSummary/maxSpeed': object({enabled, value}).required(),
}

const weatherSchema = object({
  vehicleIds: array(string().required()).required(),
  update: object({enabled}).required(),
}).required()

/** What each user wants to hear of about each vehicle. */
export const alertRules: Family = ({signedIn}, service) => {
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
    if (alerts?.createdBy !== user._id) throw notFound('No such alert rules')
    applyPatch(alerts, readPatch(body, patchable))
  })

  signedIn('PUT /drive-alerts/weather', ({user, body}) => {
    const {vehicleIds, update} = read(weatherSchema, body)
    for (const vehicleId of vehicleIds) {
      const alerts = alertsOf(service.data, user._id, vehicleId)
      if (!alerts) throw notFound('No such vehicle')
      alerts.weather.enabled = update.enabled
    }
  })
}
