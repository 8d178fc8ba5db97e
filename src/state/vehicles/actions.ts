import {userAuthorization} from '../authorization/actions'
import {selectAuthorizationToken} from '../authorization/selectors'
import type {ImeiEntryMethod} from '../imeiEntry/actions'
import {needed, record, text} from '../readers'
import {createPlainAction, type RequestMeta} from '../requests/actions'
import {inOneBatch} from '../requests/batch'
import {changing} from '../requests/change'
import {type LostAnswerCheck, lostAnswerCheck} from '../requests/lostAnswer'
import type {PatchOperation} from '../requests/patchOperation'
import {path} from '../requests/path'
import type {RootState} from '../rootReducer'
import type {VehicleRoleEntry} from '../user/account'
import {fetchAccount} from '../user/actions'
import type {VehicleRole} from './vehicle'
import {
  AlertCounts,
  type RenewalDocument,
  type VehicleAvatar,
  VehicleDocument,
  type VehicleUpdate,
} from './vehicleDocument'
import {findVehicle} from './vehicleTable'

interface VehicleToFetch {
  vehicleId: string
  /** True: the service looks up the address of the vehicle's position. */
  reverseGeocodeAddress?: boolean
}

export const FETCH_VEHICLE = 'vehicles/FETCH_VEHICLE'
export const fetchVehicle = createPlainAction(
  FETCH_VEHICLE,
  ({vehicleId, reverseGeocodeAddress = false}: VehicleToFetch) => ({
    request: {
      url: path`/vehicles/${vehicleId}`,
      params: {reverseGeocodeAddress},
      answer: VehicleDocument,
    },
  }),
  ({vehicleId}) => ({vehicleIds: [vehicleId], requestTaskStrategy: 'takeEvery' as const}),
)

export const BULK_FETCH_VEHICLES = 'vehicles/BULK_FETCH_VEHICLES'
/** A newer bulk fetch replaces a running one, unless it has its own `requestTaskIdentifier`. */
export const bulkFetchVehicles = createPlainAction(
  BULK_FETCH_VEHICLES,
  (
    vehicles: readonly VehicleToFetch[],
    _meta?: Pick<RequestMeta, 'mustArrive' | 'requestTaskIdentifier'>,
  ) => ({
    request: {
      ...inOneBatch(vehicles.map(vehicle => fetchVehicle(vehicle))),
      batchValidateStatus: (status: number) => status < 400 || isRefusedToUser(status),
    },
  }),
  (vehicles, meta = {}) => ({
    ...meta,
    vehicleIds: vehicles.map(({vehicleId}) => vehicleId),
    requestTaskStrategy: 'takeLatest' as const,
  }),
)

/** Whether the service refuses the vehicle because it does not, or no longer, belong to the user. */
export const isRefusedToUser = (status: number | undefined) => status === 403 || status === 404

const findByVin = ({vehicles}: RootState, vin: string | undefined) =>
  vehicles.data?.vehicles.find(vehicle => vehicle.vin === vin)

export const CREATE_VEHICLE = 'vehicles/CREATE_VEHICLE'
export const createVehicle = createPlainAction(
  CREATE_VEHICLE,
  (vehicle: Omit<VehicleDocument, '_id'>) => ({
    request: {url: '/vehicles', method: 'POST', data: vehicle, answer: VehicleDocument},
  }),
  vehicle =>
    changing([vehicle], {
      records: [],
      fetchAgain: () => [fetchAccount()],
      whenUnanswered: lostAnswerCheck({
        read: state => userAuthorization(selectAuthorizationToken(state)!),
        isKnown: ({vehicles}) => vehicles.data !== null,
        find: ({before, now}) =>
          findByVin(before, vehicle.vin) ? null : (findByVin(now, vehicle.vin) ?? null),
        toAnswer: ({_document: data}) => ({data}),
        isRefusedTwice: true,
      }),
    }),
)

/** The meta of a change of what `fetchVehicle` returns. `part` names other changes that must wait for it, and
 * `check` finds out whether a change was made that must not be sent twice. */
function changingVehicle<Changed extends {vehicleId: string}>(
  changed: Changed,
  part: string,
  check?: Omit<LostAnswerCheck<string>, 'read'>,
) {
  const read = () => fetchVehicle({vehicleId: changed.vehicleId})
  return changing([changed], {
    records: [`${changed.vehicleId}/${part}`],
    fetchAgain: () => [read()],
    whenUnanswered: check && {read, ...check},
  })
}

export const PATCH_VEHICLE = 'vehicles/PATCH_VEHICLE'
export const patchVehicle = createPlainAction(
  PATCH_VEHICLE,
  ({vehicleId, instructions}: {vehicleId: string; instructions: PatchOperation[]}) => ({
    request: {url: path`/vehicles/${vehicleId}`, method: 'PATCH', data: instructions},
  }),
  edit => changingVehicle(edit, 'details'),
)

/** A refused vehicle may still belong to the user, so the account is fetched. */
export const leavingVehicle = (vehicleId: string) =>
  changing([{vehicleId}], {
    records: [vehicleId],
    fetchAgain: () => [fetchAccount()],
    whenUnanswered: lostAnswerCheck({
      read: () => fetchAccount(),
      find({reading}) {
        if (!reading) return null
        const isMeant = (role: VehicleRoleEntry) => role.vehicleId === vehicleId && !role._deleted
        return reading.data.vehicles.some(isMeant) ? null : true
      },
    }),
  })

export const DELETE_VEHICLE = 'vehicles/DELETE_VEHICLE'
export const deleteVehicle = createPlainAction(
  DELETE_VEHICLE,
  (vehicleId: string) => ({request: {url: path`/vehicles/${vehicleId}`, method: 'DELETE'}}),
  leavingVehicle,
)

const Picture = record({url: needed(text)})

export const UPDATE_VEHICLE_IMAGE = 'vehicles/UPDATE_VEHICLE_IMAGE'
/** `image` is a data address: "data:image/jpg;base64,…". */
export const updateVehicleImage = createPlainAction(
  UPDATE_VEHICLE_IMAGE,
  ({vehicleId, image}: {vehicleId: string; image: string}) => ({
    request: {
      url: path`/vehicles/${vehicleId}/photobase64`,
      method: 'POST',
      data: {image},
      answer: Picture,
    },
  }),
  ({vehicleId}) =>
    changingVehicle({vehicleId}, 'picture', {
      find({before, now}) {
        const {image, imageKey} = findVehicle(now.vehicles.data, vehicleId) ?? {}
        const isNew = imageKey !== findVehicle(before.vehicles.data, vehicleId)?.imageKey
        return image && isNew ? image : null
      },
      toAnswer: url => ({data: {url}}),
    }),
)

interface ImeiToAssociate {
  vehicleId: string
  /** The whole number or its last six digits. */
  imei: string
  imeiEntryMethod: ImeiEntryMethod
  partialImeiMatch: boolean
}

const device = record({imei: needed(text)})

export const ASSOCIATE_IMEI = 'vehicles/ASSOCIATE_IMEI'
export const associateImei = createPlainAction(
  ASSOCIATE_IMEI,
  ({vehicleId, imei, imeiEntryMethod, partialImeiMatch}: ImeiToAssociate) => ({
    request: {
      url: path`/vehicles/${vehicleId}/imeis/*${imei}`,
      method: 'PUT',
      data: {imeiEntryMethod, imeiEntrySource: 'mobileApp', partialImeiMatch},
      answer: device,
    },
  }),
  device =>
    changingVehicle(device, 'device', {
      find({now}) {
        const {imei} = findVehicle(now.vehicles.data, device.vehicleId) ?? {}
        return imei?.endsWith(device.imei) ? imei : null
      },
      toAnswer: imei => ({data: {imei}}),
    }),
)

interface RenewalToSave {
  vehicleId: string
  renewalId: string
  renewal: Partial<RenewalDocument>
  reminder: Pick<RenewalDocument, 'active' | 'lead_value' | 'lead_period'>
}

export const UPSERT_RENEWAL = 'vehicles/UPSERT_RENEWAL'
export const upsertRenewal = createPlainAction(
  UPSERT_RENEWAL,
  ({vehicleId, renewalId, renewal, reminder}: RenewalToSave) => ({
    request: {
      url: path`/vehicles/${vehicleId}/renewal/${renewalId}`,
      method: 'PUT',
      data: {renewal, reminder},
    },
  }),
  ({reminder, renewal, renewalId, vehicleId}) =>
    changingVehicle(
      {vehicleId, renewalId, renewal: {...renewal, ...reminder}},
      `renewals/${renewalId}`,
    ),
)

export const DELETE_RENEWAL = 'vehicles/DELETE_RENEWAL'
export const deleteRenewal = createPlainAction(
  DELETE_RENEWAL,
  ({vehicleId, renewalId}: {vehicleId: string; renewalId: string}) => ({
    request: {url: path`/vehicles/${vehicleId}/reminder/.reminders.${renewalId}`, method: 'DELETE'},
  }),
  renewal => changingVehicle(renewal, `renewals/${renewal.renewalId}`),
)

export const UPDATE_VEHICLES_ORDER = 'vehicles/UPDATE_VEHICLES_ORDER'
export const updateVehiclesOrder = createPlainAction(
  UPDATE_VEHICLES_ORDER,
  (vehicleIds: readonly string[]) => ({
    request: {url: '/vehicles/change-sort-order', method: 'PUT', data: vehicleIds},
  }),
  vehicleIds =>
    changing([vehicleIds], {records: ['order of vehicles'], fetchAgain: () => [fetchAccount()]}),
)

export const FETCH_UNVIEWED_MESSAGES_COUNT = 'vehicles/FETCH_UNVIEWED_MESSAGES_COUNT'
export const fetchUnviewedMessagesCount = createPlainAction(
  FETCH_UNVIEWED_MESSAGES_COUNT,
  ({vehicleId}: {vehicleId: string}) => ({
    request: {url: path`/vehicles/${vehicleId}/messages/unviewed-count`, answer: AlertCounts},
  }),
  ({vehicleId}) => ({vehicleId}),
)

const address = record({address: text})

export const FETCH_VEHICLE_ADDRESS = 'vehicles/FETCH_VEHICLE_ADDRESS'
export const fetchVehicleAddress = createPlainAction(
  FETCH_VEHICLE_ADDRESS,
  ({vehicleId}: {vehicleId: string}) => ({
    request: {
      url: path`/vehicles/${vehicleId}/address`,
      validateStatus: () => true,
      answer: address,
    },
  }),
  ({vehicleId}) => ({vehicleId}),
)

export const UPDATE_VEHICLE_AVATAR = 'vehicles/UPDATE_VEHICLE_AVATAR'
export const updateVehicleAvatar = createPlainAction(
  UPDATE_VEHICLE_AVATAR,
  ({
    vehicleId,
    templateUrl,
    foregroundColor,
    backgroundColor,
  }: VehicleAvatar & {vehicleId: string}) => ({
    request: {
      url: path`/vehicles/${vehicleId}/avatar`,
      method: 'PUT',
      data: {templateUrl, foregroundColor, backgroundColor},
      answer: Picture,
    },
  }),
  avatar => changingVehicle(avatar, 'picture'),
)

export const PUT_VEHICLE_ODOMETER = 'vehicles/PUT_VEHICLE_ODOMETER'
/** `value` is in miles. */
export const putVehicleOdometer = createPlainAction(
  PUT_VEHICLE_ODOMETER,
  ({vehicleId, value}: {vehicleId: string; value: number}) => ({
    request: {url: path`/vehicles/${vehicleId}/odometer`, method: 'PUT', data: {value}},
  }),
  reading => changingVehicle(reading, 'details'),
)

export const ADDITIVELY_UPDATE_VEHICLE_STATS_FROM_REALTIME_UPDATE =
  'vehicles/ADDITIVELY_UPDATE_VEHICLE_STATS_FROM_REALTIME_UPDATE'
export const additivelyUpdateVehicleStatsFromRealtimeUpdate = createPlainAction(
  ADDITIVELY_UPDATE_VEHICLE_STATS_FROM_REALTIME_UPDATE,
  (update: VehicleUpdate & {vehicleId: string}) => update,
  ({vehicleId}) => ({vehicleId}),
)

export const UPDATE_VEHICLE_FROM_REALTIME_PATCH = 'vehicles/UPDATE_VEHICLE_FROM_REALTIME_PATCH'
export const updateVehicleFromRealtimePatch = createPlainAction(
  UPDATE_VEHICLE_FROM_REALTIME_PATCH,
  ({patchOps}: {patchOps: PatchOperation[]; vehicleId: string}) => patchOps,
  ({vehicleId}) => ({vehicleId}),
)

export type RealtimeChange =
  | ReturnType<typeof additivelyUpdateVehicleStatsFromRealtimeUpdate>
  | ReturnType<typeof updateVehicleFromRealtimePatch>

export const APPLY_REALTIME_CHANGES = 'vehicles/APPLY_REALTIME_CHANGES'
/** Applies several live messages in their order, as one change of the store. */
export const applyRealtimeChanges = createPlainAction(
  APPLY_REALTIME_CHANGES,
  (changes: readonly RealtimeChange[]) => changes,
)

export const COMPUTE_VEHICLE_COMMUNICATION_STATUSES =
  'vehicles/COMPUTE_VEHICLE_COMMUNICATION_STATUSES'
export const computeVehicleCommunicationStatuses = createPlainAction(
  COMPUTE_VEHICLE_COMMUNICATION_STATUSES,
)

export const ADD_VEHICLE = 'vehicles/ADD_VEHICLE'
export const addVehicle = createPlainAction<{role: VehicleRole; vehicle: VehicleDocument}>(
  ADD_VEHICLE,
)

/** Asks to remove vehicles. If the selected one is among them, the user gets an alert. */
export const REQUEST_REMOVE_VEHICLES = 'vehicles/REQUEST_REMOVE_VEHICLES'
export const requestRemoveVehicles = createPlainAction<{vehicleIds: string[]}>(
  REQUEST_REMOVE_VEHICLES,
)

export const REMOVE_VEHICLES = 'vehicles/REMOVE_VEHICLES'
export const removeVehicles = createPlainAction<{vehicleIds: string[]}>(REMOVE_VEHICLES)

export const SET_SORTED_VEHICLE_IDS = 'vehicles/SET_SORTED_VEHICLE_IDS'
export const setSortedVehicleIds = createPlainAction<readonly string[]>(SET_SORTED_VEHICLE_IDS)

export const SET_UNVIEWED_ALERTS_COUNT = 'vehicles/SET_UNVIEWED_ALERTS_COUNT'
export const setUnviewedAlertsCount = createPlainAction<{
  vehicleId: string
  count: number
  source: string
}>(SET_UNVIEWED_ALERTS_COUNT)

export const SET_SELECTED_VEHICLE_LOCATION_UPDATE_LOADING =
  'vehicles/SET_SELECTED_VEHICLE_LOCATION_UPDATE_LOADING'
export const setSelectedVehicleLocationUpdateLoading = createPlainAction<boolean>(
  SET_SELECTED_VEHICLE_LOCATION_UPDATE_LOADING,
)

export const CLEAR_VEHICLES_ERRORS = 'vehicles/CLEAR_VEHICLES_ERRORS'
export const clearVehiclesErrors = createPlainAction(CLEAR_VEHICLES_ERRORS)
