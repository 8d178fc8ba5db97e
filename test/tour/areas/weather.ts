import {about, type Seeded, type Stops} from '../Stop'

const alerts = ({data}: Seeded) => [...data.weatherAlerts.values()]

export const weather = {
  WeatherAlertDetailsScreen: {inputs: seeded => ({weatherAlert: alerts(seeded)[1]!})},
  WeatherAlertIntersectionBottomCardSheetOverlay: {
    inputs: seeded => ({intersections: alerts(seeded)}),
  },
  WeatherAlertsScreen: {},
  WeatherAlertTimelineScreen: {
    inputs: ({data}) => ({weatherAlertId: [...data.weatherTimelines.keys()][0]!}),
  },
  WeatherSettingsScreen: {...about('commuter'), isModal: true},
} satisfies Partial<Stops>
