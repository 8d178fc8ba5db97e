import {about, type Stops} from '../Stop'

export const weather = {
  WeatherAlertDetailsScreen: {},
  WeatherAlertIntersectionBottomCardSheetOverlay: {},
  WeatherAlertsScreen: {},
  WeatherAlertTimelineScreen: {
    inputs: ({data}) => ({weatherAlertId: [...data.weatherTimelines.keys()][0]!}),
  },
  WeatherSettingsScreen: about('commuter'),
} satisfies Partial<Stops>
