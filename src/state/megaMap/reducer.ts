import {createSlice, type SliceReducer} from '../requests/createSlice'
import {
  SET_ALWAYS_SHOW_DEVICE_LOCATION,
  SET_SHOULD_SHOW_SPEED_LEGEND,
  SET_SHOULD_SHOW_TRAFFIC,
  SET_SHOULD_SHOW_WEATHER_ALERTS,
} from './actions'

/** What the vehicles map shows besides the vehicles. */
interface MegaMapState {
  shouldShowTraffic: boolean
  shouldShowSpeedLegend: boolean
  alwaysShowDeviceLocation: boolean
  shouldShowWeatherAlerts?: boolean
}

export const megaMapReducer: SliceReducer<MegaMapState> = createSlice({
  initialState: {
    shouldShowTraffic: false,
    shouldShowSpeedLegend: true,
    alwaysShowDeviceLocation: false,
  },
  sets: {
    [SET_SHOULD_SHOW_TRAFFIC]: 'shouldShowTraffic',
    [SET_SHOULD_SHOW_SPEED_LEGEND]: 'shouldShowSpeedLegend',
    [SET_SHOULD_SHOW_WEATHER_ALERTS]: 'shouldShowWeatherAlerts',
    [SET_ALWAYS_SHOW_DEVICE_LOCATION]: 'alwaysShowDeviceLocation',
  },
})
