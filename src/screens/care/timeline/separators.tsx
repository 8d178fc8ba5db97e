import {StyleSheet, View} from 'react-native'

import {Text} from '@/components/Text/Text'
import {useTheme} from '@/themes/useTheme'

import {columns} from './columns'

/** Shown below the events of its year. */
export function YearSeparator({year}: {year: number}) {
  const theme = useTheme()
  return (
    <View style={[styles.year, {backgroundColor: theme['generic/grey']}]}>
      <Text role="heading" style={[styles.small, {color: theme['generic/white']}]}>
        {year}
      </Text>
    </View>
  )
}

/** Separates past from future events. */
export function TodaySeparator() {
  const theme = useTheme()
  const color = theme['generic/blue']
  const line = <View style={[styles.line, {backgroundColor: color}]} />
  return (
    <View style={[columns.row, styles.today]}>
      <View style={[columns.date, columns.row]}>
        {line}
        <Text style={[styles.small, {color}]}>TODAY</Text>
        {line}
      </View>
      <View style={[columns.marker, columns.row]}>
        {line}
        <View style={[styles.dot, {backgroundColor: color}]} />
        {line}
      </View>
      {line}
    </View>
  )
}

const styles = StyleSheet.create({
  year: {alignItems: 'center', paddingVertical: 4},
  small: {fontSize: 12},
  today: {paddingVertical: 6},
  line: {flex: 1, height: StyleSheet.hairlineWidth},
  dot: {width: 7, height: 7, borderRadius: 3.5},
})
