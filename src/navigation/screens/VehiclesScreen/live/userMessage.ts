/*
 * Translates a realtime message into the store actions it calls for, without dispatching them. The
 * message's action picks a handler, which is given the value; an action without a handler yields
 * an empty list. The value's type is declared but not checked at run time, so a handler relies on
 * the sender for its shape.
 */
import {fetchBanners} from '@/state/banners/actions'
import {setMakerOAuthRequest} from '@/state/makerOAuthRequest/actions'
import type {RealtimeMessage} from '@/state/realtime/parseMessage'
import type {Action} from '@/state/requests/actions'
import type {VehicleRoleEntry} from '@/state/user/account'
import {fetchAccount} from '@/state/user/actions'
import {setVehicleRoles, updateVehicleRole} from '@/state/vehicleRoles/actions'
import {addVehicle, requestRemoveVehicles, setSortedVehicleIds} from '@/state/vehicles/actions'
import type {VehicleDocument} from '@/state/vehicles/vehicleDocument'

/**
 * With never as the parameter, an action creator of one argument fits here whatever that
 * argument's type.
 */
type ValueOf<Creator extends (value: never) => unknown> = Parameters<Creator>[0]

/** Says in its signature what a message of its action carries. */
type Handler = {handle(value: unknown): readonly Action[]}['handle']

const removeVehicle = ({vehicleId}: {vehicleId: string}) => [
  requestRemoveVehicles({vehicleIds: [vehicleId]}),
  fetchAccount(),
]

/**
 * A Map finds only the names put into it; a plain object would also answer to inherited ones such
 * as "toString".
 */
const handlers = new Map<unknown, Handler>(
  Object.entries<Handler>({
    fetchMessages: () => [fetchBanners({viewed: false})],
    promptToAuthorizeOAuthClients: (request: ValueOf<typeof setMakerOAuthRequest>) => [
      setMakerOAuthRequest(request),
    ],
    share: (shared: ValueOf<typeof addVehicle>) => [addVehicle(shared), fetchAccount()],
    shareUpdate: (changed: ValueOf<typeof updateVehicleRole>) => [
      updateVehicleRole(changed),
      fetchAccount(),
    ],
    unshare: removeVehicle,
    vehicleCreated: ({vehicle}: {vehicle: VehicleDocument}) => [
      addVehicle({role: 'admin', vehicle}),
      fetchAccount(),
    ],
    vehicleDeleted: removeVehicle,
    // Entries marked _deleted lose their place in the order but still reach setVehicleRoles: of a,
    // b (deleted) and c, the order is a, c, while the roles get all three.
    vehiclesOrderingUpdate: ({vehicles}: {vehicles: readonly VehicleRoleEntry[]}) => [
      setSortedVehicleIds(
        vehicles.filter(({_deleted}) => _deleted !== true).map(({vehicleId}) => vehicleId),
      ),
      setVehicleRoles(vehicles),
      fetchAccount(),
    ],
  }),
)

/** What a message of the user's topic has the store do, in this order. */
export const toAccountActions = ({action, value}: RealtimeMessage): readonly Action[] =>
  handlers.get(action)?.(value) ?? []
