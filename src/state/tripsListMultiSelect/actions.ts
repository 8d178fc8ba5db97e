import {createPlainAction} from '../requests/actions'

export const TOGGLE_TRIP = 'tripsListMultiSelect/TOGGLE_TRIP'
/** Ticks a trip of the list, or takes the tick away. */
export const toggleTrip = createPlainAction<string>(TOGGLE_TRIP)

export const CLEAR_TRIPS = 'tripsListMultiSelect/CLEAR'
export const clearTrips = createPlainAction(CLEAR_TRIPS)
