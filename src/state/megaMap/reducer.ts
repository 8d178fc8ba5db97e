/*
 * Holds the switches of the vehicles map, each set by its own action from the neighbouring
 * actions. The location switch is also turned off by megaMapSagas, without the user touching it.
 */
import {sets} from '../requests/cases'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import {
  setAlwaysShowDeviceLocation,
  setShouldShowSpeedLegend,
  setShouldShowTraffic,
  setShouldShowWeatherAlerts,
} from './actions'

/** What the vehicles map shows besides the vehicles. */
interface MegaMapState {
  shouldShowTraffic: boolean
  shouldShowSpeedLegend: boolean
  alwaysShowDeviceLocation: boolean
  /**
   * Undefined until the user or the stored state sets it, so readers must tell "not chosen" from
   * false themselves.
   */
  shouldShowWeatherAlerts?: boolean
}

export const megaMapReducer: SliceReducer<MegaMapState> = createSlice({
  initialState: {
    shouldShowTraffic: false,
    shouldShowSpeedLegend: true,
    alwaysShowDeviceLocation: false,
  },
  cases: [
    sets(setShouldShowTraffic, 'shouldShowTraffic'),
    sets(setShouldShowSpeedLegend, 'shouldShowSpeedLegend'),
    sets(setShouldShowWeatherAlerts, 'shouldShowWeatherAlerts'),
    sets(setAlwaysShowDeviceLocation, 'alwaysShowDeviceLocation'),
  ],
})
