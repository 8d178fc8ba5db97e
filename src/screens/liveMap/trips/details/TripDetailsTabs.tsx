import {type ScrollViewInstance, StyleSheet} from 'react-native'
import Animated from 'react-native-reanimated'

import {SheetScrollArea} from '@/components/Sheet/SheetScrollArea'
import {SwipeableTabs} from '@/components/SwipeableTabs/SwipeableTabs'
import {SwipeableTabViews} from '@/components/SwipeableTabs/SwipeableTabViews'
import {Tab} from '@/components/SwipeableTabs/Tab'
import {TabBar} from '@/components/SwipeableTabs/TabBar'
import {TabTitle} from '@/components/SwipeableTabs/TabTitle'
import type {Trip} from '@/state/trips/trip'
import {useTheme} from '@/themes/useTheme'

import {useTripDetailsSheet} from '../tripSheets'
import {TripEventsList} from './TripEventsList'
import {TripFigures} from './TripFigures'

export function TripDetailsTabs({trip}: {trip: Trip}) {
  const theme = useTheme()
  const {expand} = useTripDetailsSheet()
  return (
    <SwipeableTabs>
      <TabBar
        style={{borderBottomWidth: StyleSheet.hairlineWidth, borderColor: theme['border/primary']}}
      >
        <Tab onPress={expand}>
          <TabTitle>Stats</TabTitle>
        </Tab>
        <Tab onPress={expand}>
          <TabTitle>Events</TabTitle>
        </Tab>
      </TabBar>
      <SwipeableTabViews>
        <SheetScrollArea<ScrollViewInstance>>
          {scrollProps => (
            <Animated.ScrollView
              {...scrollProps}
              style={{backgroundColor: theme['background/modal']}}
            >
              <TripFigures trip={trip} />
            </Animated.ScrollView>
          )}
        </SheetScrollArea>
        <TripEventsList events={trip.events} />
      </SwipeableTabViews>
    </SwipeableTabs>
  )
}
