import {memo} from 'react'
import {type FlatList, StyleSheet, View} from 'react-native'

import {AnimatedFlatList} from '@/components/Motion/AnimatedFlatList'
import {NotificationIcon} from '@/components/NotificationIcon/NotificationIcon'
import {SheetScrollArea} from '@/components/Sheet/SheetScrollArea'
import {ItemSeparator} from '@/components/TableView/ItemSeparator'
import {Text} from '@/components/Text/Text'
import {useEachMinute} from '@/platform/clock/useEachMinute'
import {formatFromNow} from '@/platform/dates/dates'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'
import type {TripEvent} from '@/state/trips/trip'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

/** The events of a trip. */
export function TripEventsList({events}: {events: readonly TripEvent[]}) {
  const {bottom} = useSafeAreaInsets()
  return (
    <SheetScrollArea<FlatList<TripEvent>>>
      {scrollProps => (
        <AnimatedFlatList
          {...scrollProps}
          data={events}
          renderItem={({item}) => <EventRow {...item} />}
          keyExtractor={({eventType, timestamp}, index) => `${timestamp} ${eventType} ${index}`}
          ItemSeparatorComponent={ItemSeparator}
          ListEmptyComponent={<Text style={styles.empty}>No events.</Text>}
          windowSize={5}
          contentContainerStyle={{paddingBottom: bottom}}
        />
      )}
    </SheetScrollArea>
  )
}

const EventRow = memo(function EventRow({content, eventType, timestamp, title}: TripEvent) {
  const theme = useTheme()
  useEachMinute()
  return (
    <View style={[styles.row, {backgroundColor: theme['surface/card']}]}>
      <NotificationIcon type={eventType} size={40} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {content && (
          <Text numberOfLines={2} style={styles.content}>
            {content}
          </Text>
        )}
      </View>
      <Text style={[styles.time, {color: theme['text/body-2']}]}>{formatFromNow(timestamp)}</Text>
    </View>
  )
})

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', height: 75, gap: 12, paddingHorizontal: 15},
  texts: {flex: 1, gap: 2},
  title: {fontFamily: fonts.helveticaNowBold},
  content: {fontSize: 12},
  time: {position: 'absolute', top: 8, right: 10, fontSize: 11},
  empty: {padding: 30, textAlign: 'center'},
})
