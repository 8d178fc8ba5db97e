import type {DriveAlerts, Role} from '../types'
import {usersOf} from './access'
import type {Data, User, Vehicle} from './data'
import type {Service} from './Service'

/** The notification rules of a new vehicle: all rules exist, and few are on. */
const firstAlerts = (): Omit<DriveAlerts, '_id' | 'vehicleId' | 'createdBy'> => ({
  incidentDetection: {enabled: true, contacts: {}},
  tripStart: {enabled: false},
  tripEnd: {enabled: false},
  dtc: {enabled: true},
  disconnect: {enabled: true},
  weather: {enabled: true},
  speedLimits: {enabled: false, threshold: 10},
  battery: {enabled: true, threshold: 'low'},
  tripSummary: {
    hardAcceleration: {enabled: false, value: 'moderate'},
    hardBraking: {enabled: false, value: 'moderate'},
    fuelLevel: {enabled: false, value: 15},
    milesDriven: {enabled: false, value: 100},
    maxSpeed: {enabled: false, value: 75},
    idleEvent: {enabled: false, value: 5},
    idleTime: {enabled: false, value: 30},
    fuelEconomy: {enabled: false, valueMin: 15, valueMax: 40},
  },
})

export const alertsOf = (data: Data, userId: string, vehicleId: string) =>
  [...data.driveAlerts.values()].find(
    alerts => alerts.createdBy === userId && alerts.vehicleId === vehicleId,
  )

export const bandsOf = (data: Data, userId: string, vehicleId: string) =>
  [...data.speedBands.values()].find(
    bands => bands.userId === userId && bands.vehicleId === vehicleId,
  )

type Grant = {
  vehicle: Vehicle
  user: User
  role: Role
  /** Someone whose notification rules the new user starts with. */
  alertsFrom?: string
}

/** Puts the vehicle last in the user's list, with notification rules and speed bands of their own. */
export function grantRole(
  {data, createId}: {data: Data; createId: () => string},
  {vehicle, user, role, alertsFrom}: Grant,
) {
  const own = {vehicleId: vehicle._id, createdBy: user._id}
  user.account.vehicles = [
    ...user.account.vehicles.filter(entry => entry.vehicleId !== vehicle._id),
    {vehicleId: vehicle._id, role},
  ]
  const shared = alertsFrom ? alertsOf(data, alertsFrom, vehicle._id) : undefined
  // The contacts are not copied: they belong to the user who shares.
  const alerts = {
    ...(shared
      ? {...structuredClone(shared), incidentDetection: {...shared.incidentDetection, contacts: {}}}
      : firstAlerts()),
    ...own,
    _id: createId(),
  }
  data.driveAlerts.set(alerts._id, alerts)
  const bands = {_id: createId(), __v: 0, vehicleId: vehicle._id, userId: user._id, bands: []}
  data.speedBands.set(bands._id, bands)
}

function forget<Entry>(entries: Map<string, Entry>, isGone: (entry: Entry) => boolean) {
  for (const [id, entry] of entries) if (isGone(entry)) entries.delete(id)
}

/** Removes the vehicle from the user's list, with all his settings for it. */
export function revokeRole(data: Data, user: User, vehicleId: string) {
  user.account.vehicles = user.account.vehicles.filter(entry => entry.vehicleId !== vehicleId)
  const isOwn = (entry: {vehicleId?: string}, owner: string) =>
    entry.vehicleId === vehicleId && owner === user._id
  forget(data.driveAlerts, entry => isOwn(entry, entry.createdBy))
  forget(data.speedBands, entry => isOwn(entry, entry.userId))
  forget(data.fences, entry => isOwn(entry, entry.createdBy))
  forget(data.messages, entry => isOwn(entry, entry.userId))
}

/** Deletes a vehicle with all its data, and informs the phones of all its users. */
export function removeVehicle({data, drives, realtime}: Service, vehicle: Vehicle) {
  drives.park(vehicle._id)
  const users = usersOf(data, vehicle._id)
  for (const user of users) revokeRole(data, user, vehicle._id)
  const isAbout = (entry: {vehicleId?: string}) => entry.vehicleId === vehicle._id
  for (const records of [data.trips, data.careEvents, data.impacts, data.invitations]) {
    forget<{vehicleId?: string}>(records, isAbout)
  }
  for (const device of data.devices.values()) if (isAbout(device)) delete device.vehicleId
  data.vehicles.delete(vehicle._id)
  for (const user of users) realtime.toUser(user._id, 'vehicleDeleted', {vehicleId: vehicle._id})
}
