import {StyleSheet, View} from 'react-native'

import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {formatDate, toDate} from '@/platform/dates/dates'
import type {CareEventRecord} from '@/state/careEvents/actions'
import {formatWholeDistance} from '@/state/preferredUnits/formatFigures'
import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {shownFigures} from './shownFigures'

/** The date and distance at which the service was done, or is due. */
export function CareEventFigures({event}: {event: CareEventRecord}) {
  const theme = useTheme()
  const units = usePreferredUnits()
  const {date, miles} = shownFigures(event)
  const white = theme['generic/white']
  return (
    <View style={styles.row}>
      <Figure small={formatDate(date, 'monthAndDay')} large={toDate(date).getFullYear()} />
      <View style={[styles.circle, {backgroundColor: theme['generic/blue']}]}>
        {event.status === 'completed' ? (
          <Icon name="tick" size={13} color={white} />
        ) : (
          <Text style={[styles.bold, {color: white, fontSize: 12}]}>OR</Text>
        )}
      </View>
      <Figure small={formatWholeDistance(miles, units)} large={units.toPreferredUnit('MILES')} />
    </View>
  )
}

const Figure = ({small, large}: {small: string; large: string | number}) => {
  // Browsers do not shrink text, and kilometres would not fit beside the date on a narrow phone.
  const fontSize = String(large).length > 8 ? 20 : 26
  return (
    <View style={styles.figure}>
      <Text style={[styles.bold, {fontSize: 18}]}>{small}</Text>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        style={[styles.bold, {fontSize, lineHeight: 32}]}
      >
        {large}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    width: '100%',
    maxWidth: 500,
    paddingVertical: 25,
    paddingHorizontal: 10,
  },
  figure: {flex: 1, alignItems: 'center'},
  bold: {fontFamily: fonts.helveticaNowBold},
  circle: {
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
