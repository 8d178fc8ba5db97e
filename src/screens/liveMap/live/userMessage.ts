import {isPlainObject} from 'es-toolkit'

import {fetchBanners} from '@/state/banners/actions'
import {type AnnouncedRequest, setMakerOAuthRequest} from '@/state/makerOAuthRequest/actions'
import type {RealtimeMessage} from '@/state/realtime/parseMessage'
import type {Action} from '@/state/requests/actions'
import type {VehicleRoleEntry} from '@/state/user/account'
import {fetchAccount} from '@/state/user/actions'
import {setVehicleRoles, updateVehicleRole} from '@/state/vehicleRoles/actions'
import {addVehicle, requestRemoveVehicles, setSortedVehicleIds} from '@/state/vehicles/actions'
import type {VehicleRole} from '@/state/vehicles/vehicle'
import type {VehicleDocument} from '@/state/vehicles/vehicleDocument'

/** The actions for a message of the user's topic, in this order. A message without the necessary data causes
 * none. */
export function toAccountActions({action, value}: RealtimeMessage): readonly Action[] {
  switch (action) {
    case 'fetchMessages':
      return [fetchBanners({viewed: false})]
    case 'promptToAuthorizeOAuthClients':
      return asksForAccess(value) ? [setMakerOAuthRequest(value)] : []
    case 'share':
      return bringsVehicle(value) ? [addVehicle(value), fetchAccount()] : []
    case 'vehicleCreated':
      return bringsVehicle(value)
        ? [addVehicle({role: 'admin', vehicle: value.vehicle}), fetchAccount()]
        : []
    case 'shareUpdate':
      return namesVehicle(value) ? [updateVehicleRole(value), fetchAccount()] : []
    case 'unshare':
    case 'vehicleDeleted':
      return namesVehicle(value)
        ? [requestRemoveVehicles({vehicleIds: [value.vehicleId]}), fetchAccount()]
        : []
    case 'vehiclesOrderingUpdate':
      return ordersVehicles(value) ? [...arrange(value.vehicles), fetchAccount()] : []
    default:
      return []
  }
}

const arrange = (vehicles: readonly VehicleRoleEntry[]) => [
  setSortedVehicleIds(
    vehicles.filter(({_deleted}) => _deleted !== true).map(({vehicleId}) => vehicleId),
  ),
  setVehicleRoles(vehicles),
]

const hasText = (record: unknown, member: string) =>
  isPlainObject(record) && typeof record[member] === 'string'

const namesVehicle = (value: unknown): value is VehicleRoleEntry => hasText(value, 'vehicleId')

const bringsVehicle = (value: unknown): value is {role: VehicleRole; vehicle: VehicleDocument} =>
  isPlainObject(value) && hasText(value.vehicle, '_id')

const ordersVehicles = (value: unknown): value is {vehicles: readonly VehicleRoleEntry[]} =>
  isPlainObject(value) && Array.isArray(value.vehicles) && value.vehicles.every(namesVehicle)

const asksForAccess = (value: unknown): value is AnnouncedRequest =>
  hasText(value, 'imei') && isPlainObject(value) && Array.isArray(value.oauthClients)
