/*
 * Holds the user's map preferences as one slice of the store. Each case pairs an action with the
 * one field it sets, so changing one preference leaves the others alone. All eight fields are also
 * listed under "map" in persistedSlices, which is how they outlast a restart.
 */
import {sets} from '../requests/cases'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import {
  type MapType,
  PREFERRED_ROUTE_OPTIONS,
  type PreferredRouteOption,
  setHasSeenNewTrafficFeature,
  setHasSeenNewWeatherFeature,
  setIsFullScreenButtonCalloutActive,
  setIsTripBoundButtonCalloutActive,
  setIsVehicleBoundButtonCalloutActive,
  setIsVehiclesBoundButtonCalloutActive,
  setPreferredRouteOption,
  setPreferredTripMapType,
} from './actions'

/** How trips are drawn, and which hints of the map the user has not seen yet. The "bound" buttons have the camera
 * follow something: phones keep these names. */
interface MapState {
  preferredRouteOption: PreferredRouteOption
  preferredTripMapType: MapType
  isFullScreenButtonCalloutActive: boolean
  isVehicleBoundButtonCalloutActive: boolean
  isVehiclesBoundButtonCalloutActive: boolean
  isTripBoundButtonCalloutActive: boolean
  /**
   * Missing from the initial state, so this is undefined until it is set or restored. adoptFields
   * accepts a stored value of any type over undefined, which is why this field and the next are
   * read with "flag" and not with "alike".
   */
  hasSeenNewWeatherFeature?: boolean
  hasSeenNewTrafficFeature?: boolean
}

/**
 * A new field needs a case here, and an entry in persistedSlices if it is to be stored.
 */
export const mapReducer: SliceReducer<MapState> = createSlice({
  initialState: {
    preferredRouteOption: PREFERRED_ROUTE_OPTIONS.bands,
    preferredTripMapType: 'standard',
    isFullScreenButtonCalloutActive: true,
    isVehicleBoundButtonCalloutActive: true,
    isVehiclesBoundButtonCalloutActive: true,
    isTripBoundButtonCalloutActive: true,
  },
  cases: [
    sets(setPreferredRouteOption, 'preferredRouteOption'),
    sets(setPreferredTripMapType, 'preferredTripMapType'),
    sets(setIsFullScreenButtonCalloutActive, 'isFullScreenButtonCalloutActive'),
    sets(setIsVehicleBoundButtonCalloutActive, 'isVehicleBoundButtonCalloutActive'),
    sets(setIsVehiclesBoundButtonCalloutActive, 'isVehiclesBoundButtonCalloutActive'),
    sets(setIsTripBoundButtonCalloutActive, 'isTripBoundButtonCalloutActive'),
    sets(setHasSeenNewWeatherFeature, 'hasSeenNewWeatherFeature'),
    sets(setHasSeenNewTrafficFeature, 'hasSeenNewTrafficFeature'),
  ],
})
