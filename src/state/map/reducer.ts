import {createSlice, type SliceReducer} from '../requests/createSlice'
import {
  type MapType,
  PREFERRED_ROUTE_OPTIONS,
  type PreferredRouteOption,
  SET_HAS_SEEN_NEW_TRAFFIC_FEATURE,
  SET_HAS_SEEN_NEW_WEATHER_FEATURE,
  SET_IS_FULL_SCREEN_BUTTON_CALLOUT_ACTIVE,
  SET_IS_TRIP_BOUND_BUTTON_CALLOUT_ACTIVE,
  SET_IS_VEHICLE_BOUND_BUTTON_CALLOUT_ACTIVE,
  SET_IS_VEHICLES_BOUND_BUTTON_CALLOUT_ACTIVE,
  SET_PREFERRED_ROUTE_OPTION,
  SET_PREFERRED_TRIP_MAP_TYPE,
} from './actions'

/** How trips are drawn, and which hints of the map the user has not seen yet. */
interface MapState {
  preferredRouteOption: PreferredRouteOption
  preferredTripMapType: MapType
  isFullScreenButtonCalloutActive: boolean
  isVehicleBoundButtonCalloutActive: boolean
  isVehiclesBoundButtonCalloutActive: boolean
  isTripBoundButtonCalloutActive: boolean
  hasSeenNewWeatherFeature?: boolean
  hasSeenNewTrafficFeature?: boolean
}

export const mapReducer: SliceReducer<MapState> = createSlice({
  initialState: {
    preferredRouteOption: PREFERRED_ROUTE_OPTIONS.bands,
    preferredTripMapType: 'standard',
    isFullScreenButtonCalloutActive: true,
    isVehicleBoundButtonCalloutActive: true,
    isVehiclesBoundButtonCalloutActive: true,
    isTripBoundButtonCalloutActive: true,
  },
  sets: {
    [SET_PREFERRED_ROUTE_OPTION]: 'preferredRouteOption',
    [SET_PREFERRED_TRIP_MAP_TYPE]: 'preferredTripMapType',
    [SET_IS_FULL_SCREEN_BUTTON_CALLOUT_ACTIVE]: 'isFullScreenButtonCalloutActive',
    [SET_IS_VEHICLE_BOUND_BUTTON_CALLOUT_ACTIVE]: 'isVehicleBoundButtonCalloutActive',
    [SET_IS_VEHICLES_BOUND_BUTTON_CALLOUT_ACTIVE]: 'isVehiclesBoundButtonCalloutActive',
    [SET_IS_TRIP_BOUND_BUTTON_CALLOUT_ACTIVE]: 'isTripBoundButtonCalloutActive',
    [SET_HAS_SEEN_NEW_WEATHER_FEATURE]: 'hasSeenNewWeatherFeature',
    [SET_HAS_SEEN_NEW_TRAFFIC_FEATURE]: 'hasSeenNewTrafficFeature',
  },
})
