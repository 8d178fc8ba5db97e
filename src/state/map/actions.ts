/*
 * Declares the actions that change the settings of the maps: what a route's colours show, the type
 * of map, and flags for callouts and new features. Each carries the new value as its payload.
 */
import {createPlainAction} from '../requests/actions'

/** What the colours of a trip's route show. A link may also say "speedLimits". */
export const PREFERRED_ROUTE_OPTIONS = {
  bands: 'bands',
  speedLimit: 'speedLimit',
  speedLimits: 'speedLimit',
} as const
/**
 * Made of the values, not the keys, so it is `'bands' | 'speedLimit'`. The "speedLimits" of a link
 * is no member and must first be looked up in the table, which gives `'speedLimit'`. Without `as
 * const` the type would widen to `string`.
 */
export type PreferredRouteOption =
  (typeof PREFERRED_ROUTE_OPTIONS)[keyof typeof PREFERRED_ROUTE_OPTIONS]

export type MapType = 'standard' | 'satellite' | 'hybrid'

export const SET_PREFERRED_ROUTE_OPTION = 'map/SET_PREFERRED_ROUTE_OPTION'
export const setPreferredRouteOption = createPlainAction<PreferredRouteOption>(
  SET_PREFERRED_ROUTE_OPTION,
)

export const SET_PREFERRED_TRIP_MAP_TYPE = 'map/SET_PREFERRED_TRIP_MAP_TYPE'
export const setPreferredTripMapType = createPlainAction<MapType>(SET_PREFERRED_TRIP_MAP_TYPE)

/**
 * The payload is the new value of the flag, not a request to toggle it, so dispatching the same
 * action twice asks for the same value.
 */
export const SET_IS_FULL_SCREEN_BUTTON_CALLOUT_ACTIVE =
  'map/SET_IS_FULL_SCREEN_BUTTON_CALLOUT_ACTIVE'
export const setIsFullScreenButtonCalloutActive = createPlainAction<boolean>(
  SET_IS_FULL_SCREEN_BUTTON_CALLOUT_ACTIVE,
)

export const SET_IS_VEHICLE_BOUND_BUTTON_CALLOUT_ACTIVE =
  'map/SET_IS_VEHICLE_BOUND_BUTTON_CALLOUT_ACTIVE'
export const setIsVehicleBoundButtonCalloutActive = createPlainAction<boolean>(
  SET_IS_VEHICLE_BOUND_BUTTON_CALLOUT_ACTIVE,
)

export const SET_IS_VEHICLES_BOUND_BUTTON_CALLOUT_ACTIVE =
  'map/SET_IS_VEHICLES_BOUND_BUTTON_CALLOUT_ACTIVE'
export const setIsVehiclesBoundButtonCalloutActive = createPlainAction<boolean>(
  SET_IS_VEHICLES_BOUND_BUTTON_CALLOUT_ACTIVE,
)

export const SET_IS_TRIP_BOUND_BUTTON_CALLOUT_ACTIVE = 'map/SET_IS_TRIP_BOUND_BUTTON_CALLOUT_ACTIVE'
export const setIsTripBoundButtonCalloutActive = createPlainAction<boolean>(
  SET_IS_TRIP_BOUND_BUTTON_CALLOUT_ACTIVE,
)

export const SET_HAS_SEEN_NEW_WEATHER_FEATURE = 'map/SET_HAS_SEEN_NEW_WEATHER_FEATURE'
export const setHasSeenNewWeatherFeature = createPlainAction<boolean>(
  SET_HAS_SEEN_NEW_WEATHER_FEATURE,
)

export const SET_HAS_SEEN_NEW_TRAFFIC_FEATURE = 'map/SET_HAS_SEEN_NEW_TRAFFIC_FEATURE'
export const setHasSeenNewTrafficFeature = createPlainAction<boolean>(
  SET_HAS_SEEN_NEW_TRAFFIC_FEATURE,
)
