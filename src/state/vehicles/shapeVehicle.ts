/*
 * Turns the service's nested vehicle document into the flatter vehicle that screens read.
 * Identity, device and insurance are shaped first, and the readings are then spread into the same
 * object. Parts that the document lacks become undefined, empty or a default, so a sparse document
 * still gives a usable vehicle. Nothing is stored here, but the communication status depends on
 * the time of the call: the same document may give another one later.
 */
import {mapValues} from 'es-toolkit'

import type {Complete} from '../readers'
import {getCommunicationStatus} from './communicationStatus'
import {formatModel} from './formatModel'
import {includesInProgressProvisioningStep} from './provisioning'
import {
  BATTERY_HUMAN_STATUSES,
  type BatteryInfo,
  type LocationFix,
  REALTIME_OBD_UPDATE_INTERVAL_MS_15_SECOND_CONFIGURATION,
  type Reminder,
  type Vehicle,
  type VehicleInsurance,
  type VehicleStats,
} from './vehicle'
import type {
  FixDocument,
  InsuranceDocument,
  RenewalDocument,
  StatsDocument,
  VehicleDocument,
} from './vehicleDocument'

/**
 * The document itself is kept as _document, since mergeRealtimeChanges applies live changes to it
 * and has the vehicle shaped anew. Missing device data gives hasRoadsideAssistance as false and
 * not as undefined, which is why mergeVehicles drops that member from list documents before
 * merging them into stored vehicles.
 */
export function shapeVehicle(document: VehicleDocument): Complete<Vehicle> {
  const {model, imei, deviceProvisioning} = document
  // The service tells the device either by its bare number or as an object. Wrapping the number
  // gives both one form; such a device has no member number or subscription, and hence no roadside
  // assistance.
  const device = typeof imei === 'string' ? {imei} : imei
  const memberNumber = device?.roadSide?.memberNumber
  // The display name is chosen with || because an empty nickname must fall through too: "" with a
  // 2019 Ford F-150 gives "2019 Ford F-150". Each renewal takes its id from its key in the
  // reminders.
  return {
    id: document._id,
    primaryUserId: document.primaryUser?.userId,
    nickName: document.nickName,
    // A vehicle always needs a visible name.
    displayName: document.nickName || nameByModel(model) || (document.vin ?? ''),
    image: document.photos?.preview,
    imageKey: document.userPhoto?.Key,
    year: model?.year,
    make: model?.make,
    model: model?.name,
    bodyType: document.bodyType,
    standardEngine: document.standardEngine,
    vinDecodable: !document.vinNotDecodable,
    imei: device?.imei,
    hasRoadsideAssistance: Boolean(memberNumber) && isPaidFor(device?.subscription?.status),
    roadSide: {memberNumber},
    vin: document.vin,
    renewals: mapValues(document.reminders ?? {}, (reminder, id) => ({
      ...shapeReminder(reminder),
      id,
    })),
    licensePlate: {number: document.licensePlate?.number, state: document.licensePlate?.state},
    unviewedAlertsCountByType: document.unviewedMessageCounts,
    insurance: shapeInsurance(document.insurance),
    impactEvents: document.impactEvents,
    avatar: document.avatar,
    deviceProvisioning,
    deviceIsProvisioning: includesInProgressProvisioningStep(deviceProvisioning?.step),
    ...shapeVehicleStats(document.stats ?? {}),
    _document: document,
  }
}

/**
 * An absent model passes on three undefined parts. The result must then be falsy, or displayName
 * would never reach the VIN.
 */
export const nameByModel = (model: VehicleDocument['model']) =>
  formatModel({make: model?.make, model: model?.name, year: model?.year})

/**
 * A missing status defaults to an empty string, which is not in the list and so counts as unpaid.
 */
const isPaidFor = (subscriptionStatus = '') =>
  ['active', 'change', 'newProcessing', 'changeProcessing'].includes(subscriptionStatus)

/**
 * Serves both the renewals and the insurance's reminder. A reminder counts as active unless the
 * service says false; ?? keeps that false.
 */
const shapeReminder = (reminder: RenewalDocument): Complete<Reminder> => ({
  setAt: reminder.set_at,
  eventAt: reminder.event_at,
  name: reminder.name,
  active: reminder.active ?? true,
  leadPeriod: reminder.lead_period,
  leadValue: reminder.lead_value,
  status: reminder.status,
})

function shapeInsurance(insurance: InsuranceDocument | null | undefined): VehicleInsurance {
  // Null, undefined and {} all mean that there is no insurance. Without this check, {} would come
  // out with every key present but undefined, and no longer be empty.
  if (!insurance || Object.keys(insurance).length === 0) return {}
  return {
    start: insurance.start,
    expiration: insurance.expiration,
    company: insurance.company,
    policyNumber: insurance.policy_number,
    agentName: insurance.agent_name,
    agentPhone: insurance.agent_phone,
    insuredName: insurance.insured_name,
    reminder: insurance.reminder && shapeReminder(insurance.reminder),
    logoUrl: insurance.logoUrl,
  } satisfies Complete<VehicleInsurance>
}

/**
 * Accepts {} for a vehicle without readings: trouble codes and reported names become empty lists,
 * the battery normal and the interval 15 seconds. The location history is the exception, staying
 * null or undefined when it has no value.
 */
function shapeVehicleStats(stats: StatsDocument): Complete<VehicleStats> {
  const {location, locationHistory, odometer, battery, fuelLevel, mil} = stats
  return {
    locationLastUpdated: location?.lastUpdated,
    coordinate: toCoordinate(location?.value ?? {}),
    heading: location?.value?.heading,
    odometer: {
      value: odometer?.computed,
      isTrueVehicleOdometer: odometer?.telematic?.isTrueVehicleOdometer,
      needsUpdate: odometer?.manual?.needsUpdate,
      manualLastUpdated: odometer?.manual?.lastUpdated,
      odometerOffset: odometer?.telematic?.odometerOffset,
    },
    locationHistoryLastUpdated: locationHistory?.lastUpdated,
    locationHistory: locationHistory?.value && locationHistory.value.map(toFix),
    utcOffset: stats.localOffset,
    isRunning: stats.isRunning,
    communicationStatus: getCommunicationStatus({
      statsLastUpdated: stats.lastUpdated,
      isRunning: stats.isRunning,
    }),
    statsLastUpdated: stats.lastUpdated,
    batteryInfo: humanizeBatteryStatus(battery?.status),
    batteryLastUpdated: battery?.lastUpdated,
    fuelLevel: roundFuelLevel(fuelLevel?.value),
    fuelLevelLastUpdated: fuelLevel?.lastUpdated,
    qualifiedDtcList: mil?.qualifiedDtcList ?? [],
    milLastUpdated: mil?.lastUpdated,
    address: location?.value?.address,
    reportedPids: stats.reportedPids?.value ?? [],
    speed: stats.speed?.value,
    realTimeDataIntervalMs:
      stats.deviceInformation?.realTimeDataIntervalMs ??
      REALTIME_OBD_UPDATE_INTERVAL_MS_15_SECOND_CONFIGURATION,
  }
}

function toCoordinate({lat, lon}: {lat?: unknown; lon?: unknown}) {
  // Tests the type and not truthiness, since 0 is a valid latitude or longitude. If either number
  // is missing there is no coordinate at all.
  return typeof lat === 'number' && typeof lon === 'number'
    ? {latitude: lat, longitude: lon}
    : undefined
}

function toFix({geometry, properties}: FixDocument): LocationFix {
  // Positions come with the longitude first: [-87, 41] is latitude 41, longitude -87.
  const [longitude, latitude] = geometry.coordinates
  const {heading, timestamp, speed} = properties
  return {latitude, longitude, heading, timestamp, speed}
}

function humanizeBatteryStatus(word?: string): BatteryInfo {
  // Words other than "low", "critical" and "shutdown" count as normal, and so does a missing one.
  const status = word === 'low' ? 'low' : word && isCritical(word) ? 'critical' : 'normal'
  return {status, humanStatus: BATTERY_HUMAN_STATUSES[status]}
}

const isCritical = (word: string) => word === 'critical' || word === 'shutdown'

/** The fuel level varies while driving, so it is rounded to steps of five percent. Devices without this reading
 * report 0. */
const roundFuelLevel = (percent?: number | null) => (percent ? 5 * Math.round(percent / 5) : null)
