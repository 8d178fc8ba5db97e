import {partition} from 'es-toolkit'

import type {deleteInsurance, upsertInsurance} from '../insurance/actions'
import type {ChangedBy} from '../requests/cases'
import {applyPatch, type PatchOperation} from '../requests/patchOperation'
import type {upsertRenewal} from './actions'
import {mergeDocuments} from './mergeDocuments'
import type {VehiclesState} from './reducer'
import {updateVehicle} from './storeVehicles'
import type {Vehicle} from './vehicle'
import type {AlertCounts, ImpactEvent, VehicleDocument} from './vehicleDocument'
import {findVehicle, putVehicles} from './vehicleTable'

interface OfVehicle {
  vehicleId: string
}

const changeVehicle = (
  state: VehiclesState,
  vehicleId: string,
  change: (vehicle: Vehicle) => Vehicle,
): VehiclesState => {
  const vehicle = findVehicle(state.data, vehicleId)
  return vehicle ? {...state, data: putVehicles(state.data, [change(vehicle)])} : state
}

/** Changes the vehicle's document and derives the vehicle from it. A change of the vehicle alone would be lost
 * with the next live message. */
export const changeDocument = (
  state: VehiclesState,
  vehicleId: string,
  change: (document: VehicleDocument) => Partial<VehicleDocument>,
) =>
  changeVehicle(state, vehicleId, vehicle =>
    updateVehicle(vehicle, {...vehicle._document, ...change(vehicle._document)}),
  )

export function editVehicle(
  state: VehiclesState,
  {vehicleId, instructions}: OfVehicle & {instructions: readonly PatchOperation[]},
) {
  const [readings, details] = partition(instructions, ({path}) => path === '/stats')
  const edited = changeDocument(state, vehicleId, document => applyPatch(document, details))
  return readings.reduce((changed, {value}) => {
    const {odometer} = value as {odometer?: {manual?: {value?: number}}}
    const miles = odometer?.manual?.value
    return miles === undefined ? changed : setOdometer(changed, vehicleId, miles)
  }, edited)
}

export const setOdometer = (state: VehiclesState, vehicleId: string, miles: number) =>
  changeDocument(state, vehicleId, ({stats = {}}) => ({
    stats: mergeDocuments(stats, {odometer: {computed: miles, manual: {needsUpdate: false}}}),
  }))

/** The next edit starts from the saved insurance, even if the vehicle has not been fetched again. */
export const setInsurance = (
  state: VehiclesState,
  {vehicleId, insurance}: ChangedBy<typeof upsertInsurance | typeof deleteInsurance>,
) =>
  changeDocument(state, vehicleId, ({insurance: former}) => {
    const logoUrl = former?.company === insurance?.company ? former?.logoUrl : undefined
    return {insurance: insurance && {...insurance, logoUrl}}
  })

/** A new renewal is shown once the service has sent its status. */
export const setRenewal = (
  state: VehiclesState,
  {vehicleId, renewalId, renewal}: ChangedBy<typeof upsertRenewal>,
) =>
  changeDocument(state, vehicleId, ({reminders = {}}) => {
    const former = reminders[renewalId]
    return former ? {reminders: {...reminders, [renewalId]: {...former, ...renewal}}} : {}
  })

/** Impacts have the same ids as the messages about them. */
export function markImpactsViewed(
  state: VehiclesState,
  {messageIds}: {messageIds: readonly string[]},
) {
  const isMeant = ({_id}: ImpactEvent) => messageIds.includes(_id)
  return (state.data?.vehicles ?? [])
    .filter(({impactEvents}) => impactEvents?.some(isMeant))
    .reduce(
      (changed, {id}) =>
        changeDocument(changed, id, ({impactEvents = []}) => ({
          impactEvents: impactEvents.map(event =>
            isMeant(event) ? {...event, viewed: true} : event,
          ),
        })),
      state,
    )
}

export function showPicture(state: VehiclesState, {vehicleId}: OfVehicle, url: string) {
  const [path = ''] = url.split(/[?#]/)
  return changeDocument(state, vehicleId, ({photos, userPhoto}) => ({
    photos: {...photos, preview: url},
    userPhoto: {...userPhoto, Key: path.split('/').at(-1)},
  }))
}

/** The document only gets counts if it already has some: see `unviewedMessageCounts`. */
export const changeAlertCounts = (
  state: VehiclesState,
  vehicleId: string,
  change: (counts: AlertCounts | undefined) => AlertCounts,
) =>
  changeVehicle(state, vehicleId, vehicle => {
    const {_document: document, unviewedAlertsCountByType} = vehicle
    const counts = change(unviewedAlertsCountByType)
    return {
      ...vehicle,
      unviewedAlertsCountByType: counts,
      _document: document.unviewedMessageCounts
        ? {...document, unviewedMessageCounts: counts}
        : document,
    }
  })
