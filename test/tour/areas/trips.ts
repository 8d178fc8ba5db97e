import {seededTags} from '../../../simulator/seed/people'
import {about, type Stops} from '../Stop'
import {lastTrip} from './liveMap'

export const trips = {
  DrivingStatsScreen: {
    ...about('commuter'),
    isModal: true,
    options: {topBar: {title: {text: 'Blue Comet Driving Stats'}}},
  },
  StatsFilterScreen: {isModal: true},
  TripTagEditScreen: [
    {isModal: true},
    {caption: 'a tag', isModal: true, inputs: () => ({tagId: seededTags.business})},
  ],
  TripTagsScreen: [
    {
      caption: 'of a trip',
      isModal: true,
      over: 'TripsBottomSheet',
      inputs: lastTrip,
      options: {topBar: {title: {text: 'Tag Trip'}}},
    },
    {caption: 'to pick one', isModal: true, inputs: () => ({onTagPress() {}})},
    {caption: 'without tags', isModal: true, as: 'sam', inputs: () => ({onTagPress() {}})},
  ],
} satisfies Partial<Stops>
