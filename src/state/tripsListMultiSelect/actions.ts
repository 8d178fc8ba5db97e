import {createPlainAction} from '../requests/actions'

export const TOGGLE_TRIP = 'tripsListMultiSelect/TOGGLE_TRIP'
/** Selects a trip in the list, or deselects it. */
export const toggleTrip = createPlainAction<string>(TOGGLE_TRIP)

export const CLEAR_TRIPS = 'tripsListMultiSelect/CLEAR'
export const clearTrips = createPlainAction(CLEAR_TRIPS)
