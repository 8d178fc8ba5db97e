import {isEqual, isPlainObject} from 'es-toolkit'

import {list, needed, number, type Read, type Reader, record, text} from '../readers'
import {createPlainAction} from '../requests/actions'
import {changing} from '../requests/change'
import {lostAnswerCheck} from '../requests/lostAnswer'
import {path} from '../requests/path'
import {sentBack, withoutIds, writeBack} from '../writeBack'

/** The colour applies to all speeds from here to the next band. */
const SpeedBand = record({
  /** Miles per hour. */
  speed: needed(number),
  /** "#rrggbb". */
  color: needed((color: unknown) => text(color)?.toLowerCase()),
})
export type SpeedBand = Read<typeof SpeedBand>

export interface AboutVehicle {
  vehicleId: string
}

const StoredSpeedBands = sentBack(
  record({
    /** Missing until the user has saved the bands for the first time. */
    _id: text,
    __v: number,
    vehicleId: needed(text),
    userId: text,
    bands: list(SpeedBand),
  }),
)
export type SpeedBandsDocument = Read<typeof StoredSpeedBands>

/** Reads only what is sent back, too: the service numbers the bands itself. */
const SpeedBandsDocument: Reader<SpeedBandsDocument> = value => {
  if (!isPlainObject(value)) return undefined
  const {_id, __v, vehicleId, userId, bands} = value as Record<string, unknown>
  return StoredSpeedBands({_id, __v, vehicleId, userId, bands: withoutIds(bands)})
}

/** The bands of a vehicle whose record the service has not stored yet. */
type NewSpeedBands = Omit<SpeedBandsDocument, '__v' | '_id'>

export const FETCH_SPEED_BANDS = 'speedBands/FETCH_SPEED_BANDS'
export const fetchSpeedBands = createPlainAction(
  FETCH_SPEED_BANDS,
  ({vehicleId}: AboutVehicle) => ({
    request: {url: path`/vehicles/${vehicleId}/speedbands`, answer: list(SpeedBandsDocument)},
  }),
  // An empty answer lacks the vehicle's id.
  ({vehicleId}: AboutVehicle) => ({vehicleId}),
)

const changingBands = (speedBands: NewSpeedBands) =>
  changing([speedBands], {
    records: [`${speedBands.vehicleId}/speedBands`],
    fetchAgain: () => [fetchSpeedBands(speedBands)],
    // The service checks the version of the record, and refuses the same one twice.
    whenUnanswered: lostAnswerCheck({
      read: () => fetchSpeedBands(speedBands),
      find({before, reading}) {
        const [stored] = reading?.data ?? []
        const former = before.speedBands.data?.[speedBands.vehicleId]
        const isWanted = (other?: Pick<SpeedBandsDocument, 'bands'>) =>
          isEqual(other?.bands, speedBands.bands)
        return stored && isWanted(stored) && !isWanted(former) ? stored : null
      },
      toAnswer: data => ({data}),
      isRefusedTwice: true,
    }),
  })

export const CREATE_SPEED_BANDS = 'speedBands/CREATE_SPEED_BANDS'
export const createSpeedBands = createPlainAction(
  CREATE_SPEED_BANDS,
  (speedBands: NewSpeedBands) => ({
    request: {
      url: path`/vehicles/${speedBands.vehicleId}/speedbands`,
      method: 'POST',
      data: writeBack<NewSpeedBands>(SpeedBandsDocument, speedBands),
      answer: SpeedBandsDocument,
    },
  }),
  changingBands,
)

export const UPDATE_SPEED_BANDS = 'speedBands/UPDATE_SPEED_BANDS'
export const updateSpeedBands = createPlainAction(
  UPDATE_SPEED_BANDS,
  (speedBands: SpeedBandsDocument & {_id: string}) => ({
    request: {
      url: path`/vehicles/${speedBands.vehicleId}/speedbands/${speedBands._id}`,
      method: 'PUT',
      data: writeBack<SpeedBandsDocument>(SpeedBandsDocument, speedBands),
      answer: SpeedBandsDocument,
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
