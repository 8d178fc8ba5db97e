import {fetchBanners} from '@/state/banners/actions'
import {AnnouncedRequest, setMakerOAuthRequest} from '@/state/makerOAuthRequest/actions'
import {filled, list, needed, or, record, text} from '@/state/readers'
import type {RealtimeMessage} from '@/state/realtime/parseMessage'
import type {Action} from '@/state/requests/actions'
import {VehicleRoleEntry} from '@/state/user/account'
import {fetchAccount} from '@/state/user/actions'
import {sortVehicleRoles, updateVehicleRole} from '@/state/vehicleRoles/actions'
import {addVehicle, requestRemoveVehicles} from '@/state/vehicles/actions'
import type {VehicleRole} from '@/state/vehicles/vehicle'
import {VehicleDocument} from '@/state/vehicles/vehicleDocument'

const AboutVehicle = record({vehicleId: needed(text)})
const NewVehicle = record({vehicle: needed(VehicleDocument), role: or(text<VehicleRole>, 'viewer')})
const NewOrder = record({vehicles: needed(filled(list(AboutVehicle)))})

/** The actions for a message of the user's topic, in this order. A message without the necessary data causes
 * none. */
export function toAccountActions({action, value}: RealtimeMessage): readonly Action[] {
  if (action === 'fetchMessages') return [fetchBanners({viewed: false})]
  if (action === 'promptToAuthorizeOAuthClients') {
    const request = AnnouncedRequest(value)
    return request ? [setMakerOAuthRequest(request)] : []
  }
  const change = toChange(action, value)
  return change ? [change, fetchAccount()] : []
}

/** What is known of a change until the account has been fetched. */
function toChange(action: unknown, value: unknown): Action | undefined {
  switch (action) {
    case 'share': {
      const told = NewVehicle(value)
      return told && addVehicle(told)
    }
    case 'vehicleCreated': {
      const told = NewVehicle(value)
      return told && addVehicle({role: 'admin', vehicle: told.vehicle})
    }
    case 'shareUpdate': {
      const told = VehicleRoleEntry(value)
      return told && updateVehicleRole(told)
    }
    case 'unshare':
    case 'vehicleDeleted': {
      const told = AboutVehicle(value)
      return told && requestRemoveVehicles({vehicleIds: [told.vehicleId]})
    }
    case 'vehiclesOrderingUpdate': {
      // A vehicle that is not listed may still be there: that is for the account to tell.
      const told = NewOrder(value)
      return told && sortVehicleRoles(told.vehicles.map(({vehicleId}) => vehicleId))
    }
    default:
      return undefined
  }
}
