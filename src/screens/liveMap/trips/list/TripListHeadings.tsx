import {StyleSheet, View} from 'react-native'

import {Text} from '@/components/Text/Text'
import {formatCalendarDay} from '@/platform/dates/dates'
import {tellDistance} from '@/state/preferredUnits/tellFigures'
import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import type {MonthHeader, TripDay} from '@/state/tripDays/tripRows'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

export function MonthHeading({label}: Pick<MonthHeader, 'label'>) {
  const theme = useTheme()
  return (
    <View style={[styles.month, {backgroundColor: theme['surface/bottom-sheet-separator']}]}>
      <Text role="heading" style={styles.monthLabel}>
        {label}
      </Text>
    </View>
  )
}

export function DayHeading({day, utcOffset}: {day: TripDay; utcOffset: string | undefined}) {
  const theme = useTheme()
  const units = usePreferredUnits()
  const color = theme['text/body-2']
  return (
    <View style={styles.day}>
      <Text role="heading" style={styles.date}>
        {formatCalendarDay(day.date, utcOffset, 'weekday')}
      </Text>
      {day.distance !== undefined && (
        <Text style={[styles.total, {color}]}>{tellDistance(day.distance, units)}</Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  month: {paddingHorizontal: 16, paddingVertical: 10},
  monthLabel: {
    fontFamily: fonts.helveticaNowBold,
    fontSize: 12,
    lineHeight: 16,
    letterSpacing: 0.6,
    textTransform: 'uppercase',
  },
  day: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingTop: 18,
    paddingBottom: 6,
  },
  date: {fontFamily: fonts.helveticaNowBold, fontSize: 16, lineHeight: 20},
  total: {fontSize: 13},
})
