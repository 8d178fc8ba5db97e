import {pick} from 'es-toolkit'

import type {PatchOperation} from '../requests/patchOperation'

interface Rule {
  enabled: boolean
}

/** How hard braking or accelerating must be for a notification. */
export type Sensitivity = 'excessive' | 'moderate' | 'light'

interface TripRules {
  hardAcceleration: Rule & {value?: Sensitivity}
  hardBraking: Rule & {value?: Sensitivity}
  /** Percent. */
  fuelLevel: Rule & {value: number}
  /** Miles. */
  milesDriven: Rule & {value: number}
  /** Miles per hour. */
  maxSpeed: Rule & {value: number}
  /** Minutes. */
  idleEvent: Rule & {value: number}
  /** Minutes. */
  idleTime: Rule & {value: number}
  /** Miles per gallon. */
  fuelEconomy: Rule & {valueMin?: number; valueMax?: number}
}

interface VehicleRules {
  /** Who gets a text message after an impact, as contact ids. Key and value are the same id. */
  incidentDetection: Rule & {contacts?: Record<string, string | null>}
  tripStart: Rule
  tripEnd: Rule
  dtc: Rule
  disconnect: Rule
  weather: Rule
  /** Miles per hour over the posted limit. */
  speedLimits: Rule & {threshold: number}
  battery: Rule & {threshold?: 'low' | 'critical'}
}

/** A user's notification rules for a vehicle, as the service keeps them. */
export interface DriveAlertsDocument extends Partial<VehicleRules> {
  _id: string
  vehicleId: string
  tripSummary?: Partial<TripRules>
}

/** The same settings for screens, with all rules at the top level. */
export interface DriveAlertSettings extends Partial<VehicleRules & TripRules> {
  driveAlertsId: string
  vehicleId: string
}

/** Keeps only the rules: code that goes through the settings must find nothing else there. */
export function shapeDriveAlerts(document: DriveAlertsDocument): DriveAlertSettings {
  const {_id, vehicleId, tripSummary = {}} = document
  return {
    driveAlertsId: _id,
    vehicleId,
    ...pick(document, VEHICLE_RULES),
    ...pick(tripSummary, TRIP_RULES),
  }
}

const VEHICLE_RULES = [
  'incidentDetection',
  'tripStart',
  'tripEnd',
  'dtc',
  'disconnect',
  'weather',
  'speedLimits',
  'battery',
] as const satisfies (keyof VehicleRules)[]

const TRIP_RULES = [
  'hardAcceleration',
  'hardBraking',
  'fuelLevel',
  'milesDriven',
  'maxSpeed',
  'idleEvent',
  'idleTime',
  'fuelEconomy',
] as const satisfies (keyof TripRules)[]

type RuleName = keyof (VehicleRules & TripRules)

const pathOf = (rule: RuleName) =>
  TRIP_RULES.some(name => name === rule) ? `/tripSummary/${rule}` : `/${rule}`

/** Changes fields of a rule. Fields without a value, such as a level that was never chosen, stay as they are. */
export const replaceFields = (rule: RuleName, fields: object): readonly PatchOperation[] =>
  Object.entries(fields)
    .filter(([, value]) => value !== undefined)
    .map(([field, value]) => ({op: 'replace', path: `${pathOf(rule)}/${field}`, value}))

/** Changes a rule that the service only replaces as a whole. */
export const replaceRule = <Rule extends 'maxSpeed' | 'speedLimits'>(
  rule: Rule,
  value: (VehicleRules & TripRules)[Rule],
): readonly PatchOperation[] => [{op: 'replace', path: pathOf(rule), value}]

/** Adds or removes a recipient of text messages after an impact. */
export const switchRecipient = (
  contactId: string,
  isRecipient: boolean,
): readonly PatchOperation[] => [
  {
    op: isRecipient ? 'add' : 'remove',
    path: `/incidentDetection/contacts/${contactId}`,
    value: contactId,
  },
]

export const isRecipient = ({incidentDetection}: DriveAlertSettings, contactId: string) =>
  Boolean(incidentDetection?.contacts?.[contactId])
