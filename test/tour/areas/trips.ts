import {about, type Stops} from '../Stop'

export const trips = {
  DrivingStatsScreen: {...about('commuter'), isModal: true},
  StatsFilterScreen: about('commuter'),
  TripTagEditScreen: {},
  TripTagsScreen: {},
} satisfies Partial<Stops>
