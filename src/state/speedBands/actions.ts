import {isEqual} from 'es-toolkit'

import {createPlainAction, type ResponsePayload, success} from '../requests/actions'
import {changing} from '../requests/change'
import type {LostAnswerCheck} from '../requests/lostAnswer'
import {path} from '../requests/path'

/** The colour applies to all speeds from here to the next band. */
export interface SpeedBand {
  /** Miles per hour. */
  speed: number
  /** "#rrggbb", in lower case. */
  color: string
}

export interface AboutVehicle {
  vehicleId: string
}

/** The bands of a vehicle that has had none before. */
interface NewSpeedBands extends AboutVehicle {
  userId?: string
  bands: SpeedBand[]
}

export interface SpeedBandsDocument extends NewSpeedBands {
  _id: string
  __v?: number
}

export const FETCH_SPEED_BANDS = 'speedBands/FETCH_SPEED_BANDS'
export const fetchSpeedBands = createPlainAction(
  FETCH_SPEED_BANDS,
  ({vehicleId}: AboutVehicle) => ({request: {url: path`/vehicles/${vehicleId}/speedbands`}}),
  // An empty answer lacks the vehicle's id.
  ({vehicleId}: AboutVehicle) => ({vehicleId}),
)

const changingBands = (speedBands: NewSpeedBands) =>
  changing([speedBands], {
    records: [`${speedBands.vehicleId}/speedBands`],
    fetchAgain: () => [fetchSpeedBands(speedBands)],
    // The service checks the version of the record, and refuses the same one twice.
    whenUnanswered: {
      read: () => fetchSpeedBands(speedBands),
      find({before, reading: {type, payload}}) {
        if (type !== success(FETCH_SPEED_BANDS)) return null
        const [stored] = (payload as ResponsePayload<SpeedBandsDocument[]>).data
        const former = before.speedBands.data?.[speedBands.vehicleId]
        const isWanted = (other?: Pick<SpeedBandsDocument, 'bands'>) =>
          isEqual(other?.bands, speedBands.bands)
        return stored && isWanted(stored) && !isWanted(former) ? stored : null
      },
      toAnswer: data => ({data}),
      isRefusedTwice: true,
    } satisfies LostAnswerCheck<SpeedBandsDocument>,
  })

export const CREATE_SPEED_BANDS = 'speedBands/CREATE_SPEED_BANDS'
export const createSpeedBands = createPlainAction(
  CREATE_SPEED_BANDS,
  (speedBands: NewSpeedBands) => ({
    request: {
      url: path`/vehicles/${speedBands.vehicleId}/speedbands`,
      method: 'POST',
      data: speedBands,
      readsAnswer: true,
    },
  }),
  changingBands,
)

export const UPDATE_SPEED_BANDS = 'speedBands/UPDATE_SPEED_BANDS'
export const updateSpeedBands = createPlainAction(
  UPDATE_SPEED_BANDS,
  (speedBands: SpeedBandsDocument) => ({
    request: {
      url: path`/vehicles/${speedBands.vehicleId}/speedbands/${speedBands._id}`,
      method: 'PUT',
      data: speedBands,
      readsAnswer: true,
    },
  }),
  changingBands,
)

/** Saves a vehicle's speed bands, and creates their record if there is none. */
export const saveSpeedBands = ({
  _id,
  ...speedBands
}: NewSpeedBands & Partial<Pick<SpeedBandsDocument, '_id' | '__v'>>) =>
  _id === undefined ? createSpeedBands(speedBands) : updateSpeedBands({...speedBands, _id})
