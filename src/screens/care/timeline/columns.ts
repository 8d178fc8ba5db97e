import {StyleSheet} from 'react-native'

/** The widths of the columns before the name of an event. */
const DATE_WIDTH = 90
const MARKER_WIDTH = 54

/** The position of the line through all markers. */
export const RULE_LEFT = DATE_WIDTH + MARKER_WIDTH / 2

export const columns = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center'},
  date: {width: DATE_WIDTH, alignItems: 'center'},
  marker: {width: MARKER_WIDTH, alignItems: 'center', justifyContent: 'center'},
})
