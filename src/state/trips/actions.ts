import {isNil, omitBy, pick, uniq} from 'es-toolkit'

import {fetchDriveAlertsSettings} from '../driveAlerts/actions'
import {createAction, type ResponsePayload} from '../requests/actions'
import {defaultValidateStatus, inOneBatch, listItems} from '../requests/batch'
import {changing} from '../requests/change'
import {path} from '../requests/path'
import type {RootState} from '../rootReducer'
import {fetchSpeedBands} from '../speedBands/actions'
import {fetchDays} from '../tripDays/actions'
import {selectUtcOffsetOfDays} from '../tripDays/selectors'
import {buildMonthLabel, parseMonthId} from '../tripMonths/month'
import type {TripTag} from '../user/account'
import {DEFAULT_SPEED_BAND_COLOR, Trip} from './trip'

interface TripToFetch {
  vehicleId: string
  /** Colours the path by the vehicle's speed bands. */
  bands?: boolean
  /** Colours the path by the posted limits. */
  speedlimit?: boolean
  /** The trip's id, or a time within the trip. With neither, the latest trip is fetched. */
  _id?: string | null
  containsTime?: string | null
  /** Leaves out everything after this time. */
  filterEndDate?: string | null
  requestTaskIdentifier?: string
}

const toSummaryQuery = (trip: TripToFetch) =>
  omitBy(
    {
      ...pick(trip, ['bands', 'speedlimit', 'containsTime', '_id', 'filterEndDate']),
      defaultColor: DEFAULT_SPEED_BAND_COLOR,
      overspeedColor: DEFAULT_SPEED_BAND_COLOR,
    },
    isNil,
  )

const besideOthers = ({requestTaskIdentifier}: {requestTaskIdentifier?: string}) => ({
  requestTaskIdentifier,
  requestTaskStrategy: 'takeEvery' as const,
})

export const FETCH_TRIP_AND_SUMMARY = 'trips/FETCH_TRIP_AND_SUMMARY'
export const fetchTripAndSummary = createAction(
  FETCH_TRIP_AND_SUMMARY,
  (trip: TripToFetch) => ({
    request: {
      url: path`/vehicles/${trip.vehicleId}/triplegs/summary`,
      params: toSummaryQuery(trip),
      answer: Trip,
    },
  }),
  besideOthers,
)

export const FETCH_TRIP_AND_SUMMARY_AND_BANDS_AND_DRIVE_ALERTS =
  'trips/FETCH_TRIP_AND_SUMMARY_AND_BANDS_AND_DRIVE_ALERTS'
/** One successful item makes a success, so look whether the others hold data. */
export const fetchTripAndSummaryAndBandsAndDriveAlerts = createAction(
  FETCH_TRIP_AND_SUMMARY_AND_BANDS_AND_DRIVE_ALERTS,
  ({userId, ...trip}: TripToFetch & {userId: string | undefined}) => ({
    request: {
      ...inOneBatch({
        trip: fetchTripAndSummary(trip),
        speedBands: fetchSpeedBands(trip),
        driveAlerts: fetchDriveAlertsSettings({vehicleId: trip.vehicleId, userId}),
      }),
      batchValidateResponse:
        (validateStatus = defaultValidateStatus) =>
        ({data}: ResponsePayload) =>
          listItems(data).some(({statusCode}) => validateStatus(statusCode)),
    },
  }),
  besideOthers,
)

export interface TripToDelete {
  vehicleId: string
  tripId: string
}

const tripUrl = ({vehicleId, tripId}: TripToDelete) =>
  path`/vehicles/${vehicleId}/triplegs/${tripId}`

const changingTrips = <Trip extends TripToDelete>(trips: readonly Trip[]) =>
  changing(trips, {
    records: trips.map(({vehicleId, tripId}) => `${vehicleId}/trips/${tripId}`),
    fetchAgain: state =>
      uniq(trips.map(({vehicleId}) => vehicleId)).flatMap(vehicleId =>
        fetchStoredDays(state, vehicleId),
      ),
  })

/** Fetches the stored months of a vehicle again, each on its own, so that months which the user scrolls to
 * meanwhile stay. */
const fetchStoredDays = (state: RootState, vehicleId: string) =>
  (state.tripDays.fetchedMonthIds[vehicleId] ?? []).map(monthId => {
    const {year, month} = parseMonthId(monthId)
    const utcOffset = selectUtcOffsetOfDays(state, {vehicleId})
    return fetchDays({vehicleId, utcOffset, year, month, label: buildMonthLabel(year, month)})
  })

export const DELETE_TRIP = 'trips/DELETE_TRIP'
export const deleteTrip = createAction(
  DELETE_TRIP,
  (trip: TripToDelete) => ({request: {url: tripUrl(trip), method: 'DELETE'}}),
  trip => changingTrips([trip]),
)

export const BULK_DELETE_TRIP = 'trips/BULK_DELETE_TRIP'
export const bulkDeleteTrip = createAction(
  BULK_DELETE_TRIP,
  (trips: readonly TripToDelete[]) => ({request: inOneBatch(trips.map(deleteTrip))}),
  changingTrips,
)

export interface TripToUntag extends TripToDelete {
  tripTag: Pick<TripTag, 'id' | 'name' | 'color'>
}

interface TripToTag extends TripToUntag {
  userId: string | undefined
}

const toTagBody = ({userId, tripTag: {id, name, color}}: TripToTag) => ({userId, id, name, color})

export const ASSOCIATE_TRIP_TAG = 'trips/ASSOCIATE_TRIP_TAG'
export const associateTripTag = createAction(
  ASSOCIATE_TRIP_TAG,
  (trip: TripToTag) => ({
    request: {url: `${tripUrl(trip)}/tags`, method: 'POST', data: toTagBody(trip)},
  }),
  trip => changingTrips([trip]),
)

export const BULK_ASSOCIATE_TRIP_TAG = 'trips/BULK_ASSOCIATE_TRIP_TAG'
export const bulkAssociateTripTag = createAction(
  BULK_ASSOCIATE_TRIP_TAG,
  (trips: readonly TripToTag[]) => ({request: inOneBatch(trips.map(associateTripTag))}),
  changingTrips,
)

const tagUrl = ({vehicleId, tripId, tripTag}: TripToUntag) =>
  path`/vehicles/${vehicleId}/triplegs/${tripId}/tags/${tripTag.id}`

export const DISSOCIATE_TRIP_TAG = 'trips/DISSOCIATE_TRIP_TAG'
export const dissociateTripTag = createAction(
  DISSOCIATE_TRIP_TAG,
  (trip: TripToUntag) => ({
    request: {url: tagUrl(trip), method: 'DELETE'},
  }),
  trip => changingTrips([trip]),
)

export const BULK_DISSOCIATE_TRIP_TAG = 'trips/BULK_DISSOCIATE_TRIP_TAG'
export const bulkDissociateTripTag = createAction(
  BULK_DISSOCIATE_TRIP_TAG,
  (trips: readonly TripToUntag[]) => ({request: inOneBatch(trips.map(dissociateTripTag))}),
  changingTrips,
)

export const DISSOCIATE = 'trips/DISSOCIATE'
/** Removes the trips of a vehicle from the store. */
export const dissociate = createAction<{vehicleId: string}>(DISSOCIATE)

export const DISSOCIATE_TRIP_SUMMARY = 'trips/DISSOCIATE_TRIP_SUMMARY'
/** Removes the route and events of a trip from the store, by far its largest part. */
export const dissociateTripSummary = createAction(
  DISSOCIATE_TRIP_SUMMARY,
  (vehicleId: string, tripId: string) => ({vehicleId, tripId}),
)
