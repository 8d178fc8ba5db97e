import {seededTags} from '../../../simulator/seed/people'
import {about, type Stops} from '../Stop'
import {lastTrip} from './liveMap'

const picking = {
  isModal: true,
  inputs: () => ({onTagPress() {}}),
  options: {topBar: {title: {text: 'Tag Trips'}}},
}

export const trips = {
  DrivingStatsScreen: {
    ...about('commuter'),
    isModal: true,
    options: {topBar: {title: {text: {name: 'Blue Comet', ending: 'Driving Stats'}}}},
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
    {...picking, caption: 'to pick one'},
    {...picking, caption: 'without tags', as: 'sam'},
  ],
} satisfies Partial<Stops>
