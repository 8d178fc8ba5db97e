import {useMemo} from 'react'
import {FlatList, StyleSheet, View} from 'react-native'

import {now} from '@/platform/clock/clock'
import type {CareEventRecord} from '@/state/careEvents/actions'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'
import {useTheme} from '@/themes/useTheme'

import {CareEventRow} from './CareEventRow'
import {RULE_LEFT} from './columns'
import {TodaySeparator, YearSeparator} from './separators'
import {createTimeline, type TimelineEntry} from './timeline'
import {uprightKeys} from './uprightKeys'

/** The timeline runs upwards, from the earliest event at the bottom. */
export function CareTimeline({events}: {events: readonly CareEventRecord[]}) {
  const theme = useTheme()
  const {bottom} = useSafeAreaInsets()
  const entries = useMemo(() => createTimeline(events, now()), [events])
  return (
    <View style={{flex: 1, backgroundColor: theme['background/screen']}}>
      <View style={[styles.rule, {backgroundColor: theme['text/body']}]} />
      <FlatList
        inverted
        {...uprightKeys}
        data={entries}
        // Fewer rows would not fill a tablet, and would be centred for a moment.
        initialNumToRender={20}
        keyExtractor={keyOf}
        renderItem={({item}) => <Entry entry={item} />}
        // The list is inverted, so its end is at the top.
        contentContainerStyle={[styles.entries, {paddingTop: bottom}]}
      />
    </View>
  )
}

function Entry({entry}: {entry: TimelineEntry}) {
  switch (entry.kind) {
    case 'year':
      return <YearSeparator year={entry.year} />
    case 'today':
      return <TodaySeparator />
    case 'event':
      return <CareEventRow event={entry.event} />
  }
}

function keyOf(entry: TimelineEntry) {
  if (entry.kind === 'event') return entry.event._id
  return entry.kind === 'year' ? String(entry.year) : entry.kind
}

const styles = StyleSheet.create({
  rule: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: RULE_LEFT,
    width: StyleSheet.hairlineWidth,
  },
  entries: {flexGrow: 1, justifyContent: 'center'},
})
