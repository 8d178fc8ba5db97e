import {about, type Stops} from '../Stop'

export const trips = {
  DrivingStatsScreen: {...about('commuter'), isModal: true},
  StatsFilterScreen: about('commuter'),
  TripTagEditScreen: {isModal: true},
  TripTagsScreen: {},
} satisfies Partial<Stops>
