import {createPlainAction} from '../requests/actions'

/** A ticked trip, with the month and the day that it is listed under. */
export interface TripSelection {
  tripId: string
  monthId: string
  dayId: string
}

export const SELECT_TRIP = 'tripsListMultiSelect/SELECT_TRIP'
export const selectTrip = createPlainAction<TripSelection>(SELECT_TRIP)

export const DESELECT_TRIP = 'tripsListMultiSelect/DESELECT_TRIP'
export const deselectTrip = createPlainAction<string>(DESELECT_TRIP)

export const CLEAR_TRIPS = 'tripsListMultiSelect/CLEAR'
export const clearTrips = createPlainAction(CLEAR_TRIPS)
