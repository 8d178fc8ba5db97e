import {isEqual, uniq} from 'es-toolkit'
import {memo} from 'react'
import {StyleSheet, View} from 'react-native'

import {RectButton} from '@/components/Pressable/RectButton'
import {FigureText} from '@/components/Text/FigureText'
import {Text} from '@/components/Text/Text'
import {formatDate} from '@/platform/dates/dates'
import {pluralizeByCount} from '@/platform/text/pluralizeByCount'
import {useTextHeight} from '@/platform/text/textHeight'
import {formatDistance} from '@/state/preferredUnits/formatFigures'
import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import type {TripDay} from '@/state/tripDays/tripRows'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {ImpactMark} from './ImpactMark'
import {TagDots} from './TagDots'
import {type DayItem, rowHeights} from './tripItems'

interface DayRowProps {
  item: DayItem
  /** The offset from UTC by which the day begins. */
  utcOffset: string | undefined
  onPress: (day: TripDay) => void
}

/** A row for a day. A press shows the trips of the day below it. */
export const DayRow = memo(function DayRow({item: {day, isOpen}, onPress, utcOffset}: DayRowProps) {
  const theme = useTheme()
  const units = usePreferredUnits()
  const {date, distance, hasImpactEvent, trips = []} = day
  const [month = '', dayOfMonth = ''] = formatDate(date, 'monthAndDay', utcOffset).split(' ')
  return (
    <RectButton
      aria-expanded={isOpen}
      onPress={() => onPress(day)}
      style={[
        styles.row,
        {height: useTextHeight(rowHeights.day), backgroundColor: theme['surface/cell']},
        isOpen && {borderBottomWidth: 1, borderColor: theme['border/primary']},
      ]}
    >
      <View style={styles.date}>
        <Text style={styles.month}>{month}</Text>
        <Text style={styles.dayOfMonth}>{dayOfMonth}</Text>
      </View>
      <TripCount count={trips.length} isOpen={isOpen} />
      <View style={styles.figures}>
        {distance === undefined ? (
          <Text>N/A</Text>
        ) : (
          <FigureText>{formatDistance(distance, units, 'miles')}</FigureText>
        )}
        {!isOpen && <TagDots tagIds={uniq(trips.flatMap(({tagIds = []}) => tagIds))} />}
      </View>
      {!isOpen && hasImpactEvent && <ImpactMark />}
    </RectButton>
  )
}, isEqual)

/** The number of trips. A line connects the circles of closed days. */
function TripCount({count, isOpen}: {count: number; isOpen: boolean}) {
  const theme = useTheme()
  const [blue, grey] = [theme['generic/blue'], theme['border/primary']]
  return (
    <View style={styles.count}>
      {!isOpen && <View style={[styles.line, {backgroundColor: grey}]} />}
      <View
        style={[
          styles.circle,
          isOpen
            ? {backgroundColor: blue, borderColor: blue}
            : {backgroundColor: theme['surface/cell'], borderColor: grey},
        ]}
      >
        <Text
          aria-label={`${count} ${pluralizeByCount(count)('trip')}`}
          style={[styles.number, isOpen && {color: theme['generic/white']}]}
        >
          {count}
        </Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 14, paddingHorizontal: 15},
  date: {width: 36, alignItems: 'center'},
  month: {
    fontFamily: fonts.helveticaNowBold,
    fontSize: 12,
    lineHeight: 16,
    textTransform: 'uppercase',
  },
  dayOfMonth: {fontFamily: fonts.helveticaNowBold, fontSize: 20, lineHeight: 24},
  count: {height: '100%', alignItems: 'center', justifyContent: 'center'},
  line: {position: 'absolute', top: 0, bottom: 0, width: 1},
  circle: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    borderWidth: 1,
  },
  number: {fontFamily: fonts.helveticaNowBold},
  figures: {flex: 1, gap: 4},
})
