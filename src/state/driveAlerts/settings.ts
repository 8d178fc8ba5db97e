import {pick} from 'es-toolkit'

import {flag, needed, number, or, type Read, record, table, text} from '../readers'
import type {PatchOperation} from '../requests/patchOperation'

const enabled = or(flag, false)
const Rule = record({enabled})
/** Its slider begins at 0 if the amount was never set. */
const amount = or(number, 0)
const AmountRule = record({enabled, value: amount})

/** How hard braking or accelerating must be for a notification. A word that only a newer release knows is kept. */
export type Sensitivity = 'excessive' | 'moderate' | 'light'
const SensitivityRule = record({enabled, value: text<Sensitivity>})

const TripRules = {
  hardAcceleration: SensitivityRule,
  hardBraking: SensitivityRule,
  /** Percent. */
  fuelLevel: AmountRule,
  /** Miles. */
  milesDriven: AmountRule,
  /** Miles per hour. */
  maxSpeed: AmountRule,
  /** Minutes. */
  idleEvent: AmountRule,
  /** Minutes. */
  idleTime: AmountRule,
  /** Miles per gallon. */
  fuelEconomy: record({enabled, valueMin: number, valueMax: number}),
}

const VehicleRules = {
  /** Who gets a text message after an impact, as contact ids. Key and value are the same id. */
  incidentDetection: record({enabled, contacts: table(text)}),
  tripStart: Rule,
  tripEnd: Rule,
  dtc: Rule,
  disconnect: Rule,
  weather: Rule,
  /** Miles per hour over the posted limit. */
  speedLimits: record({enabled, threshold: amount}),
  battery: record({enabled, threshold: text<'low' | 'critical'>}),
}

const rules = record({...VehicleRules, ...TripRules})
type Rules = Read<typeof rules>

/** A user's notification rules for a vehicle, as the service keeps them. */
export const DriveAlertsDocument = record({
  _id: needed(text),
  vehicleId: needed(text),
  ...VehicleRules,
  tripSummary: or(record(TripRules), {}),
})
export type DriveAlertsDocument = Read<typeof DriveAlertsDocument>

/** The same settings for screens, with all rules at the top level. */
export interface DriveAlertSettings extends Rules {
  driveAlertsId: string
  vehicleId: string
}

const namesOf = <Rules extends object>(rules: Rules) => Object.keys(rules) as (keyof Rules)[]

/** Keeps only the rules: code that goes through the settings must find nothing else there. */
export function shapeDriveAlerts(document: DriveAlertsDocument): DriveAlertSettings {
  const {_id, vehicleId, tripSummary} = document
  return {
    driveAlertsId: _id,
    vehicleId,
    ...pick(document, namesOf(VehicleRules)),
    ...pick(tripSummary, namesOf(TripRules)),
  }
}

type RuleName = keyof Rules

const pathOf = (rule: RuleName) => (rule in TripRules ? `/tripSummary/${rule}` : `/${rule}`)

/** Changes fields of a rule. Fields without a value, such as a level that was never chosen, stay as they are. */
export const replaceFields = (rule: RuleName, fields: object): readonly PatchOperation[] =>
  Object.entries(fields)
    .filter(([, value]) => value !== undefined)
    .map(([field, value]) => ({op: 'replace', path: `${pathOf(rule)}/${field}`, value}))

/** Changes a rule that the service only replaces as a whole. */
export const replaceRule = <Rule extends 'maxSpeed' | 'speedLimits'>(
  rule: Rule,
  value: NonNullable<Rules[Rule]>,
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
