import {StyleSheet, View} from 'react-native'

import {getStatusColor} from '@/components/CareEventStatus/getStatusColor'
import {getTopBarBackgroundColor} from '@/components/CareEventStatus/getTopBarBackgroundColor'
import {RectButton} from '@/components/Pressable/RectButton'
import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import {now} from '@/platform/clock/clock'
import {formatDate} from '@/platform/dates/dates'
import type {CareEventRecord} from '@/state/careEvents/actions'
import {round} from '@/state/preferredUnits/round'
import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {columns} from './columns'

/** A row of the timeline: when an event is due, at how many thousand miles, and its name. */
export function CareEventRow({event}: {event: CareEventRecord}) {
  const {_id: careEventId, vehicleId, displayName, status, dueDate = now(), dueMiles = 0} = event
  const theme = useTheme()
  const {toPreferredDistance, toPreferredUnit} = usePreferredUnits()
  const date = formatDate(dueDate, 'monthAndDay')
  const distance = `${round(0, toPreferredDistance(dueMiles) / 1000)}K`
  const color = getStatusColor(status, theme)

  const open = () =>
    ThrottleNavigation.push(
      'CareScreen',
      screen(
        'CareEventScreen',
        {careEventId, vehicleId},
        {topBar: {background: {color: getTopBarBackgroundColor(status, theme)}}},
      ),
    )
  return (
    <RectButton
      onPress={open}
      aria-label={[displayName, status, date, `${distance} ${toPreferredUnit('miles')}`]
        .filter(Boolean)
        .join(', ')}
      style={[columns.row, styles.event]}
    >
      <View style={columns.date}>
        <Text style={styles.date}>{date}</Text>
      </View>
      <View style={columns.marker}>
        <View
          style={[
            styles.circle,
            {
              backgroundColor: color ?? theme['background/modal'],
              borderColor: color ?? theme['generic/grey'],
            },
          ]}
        >
          <Text
            numberOfLines={1}
            adjustsFontSizeToFit
            style={[
              styles.bold,
              {color: theme[color ? 'generic/white' : 'generic/grey']},
              // Browsers do not shrink text.
              distance.length > 4 && {fontSize: 12},
            ]}
          >
            {distance}
          </Text>
        </View>
      </View>
      <Text style={[styles.bold, styles.name]}>{displayName}</Text>
      {status === 'overdue' && <Icon name="warning" size={14} color={theme['generic/blue']} />}
    </RectButton>
  )
}

const styles = StyleSheet.create({
  event: {minHeight: 70, paddingVertical: 8, paddingRight: 15},
  date: {textTransform: 'uppercase'},
  circle: {
    width: 44,
    height: 44,
    borderRadius: 22,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  bold: {fontFamily: fonts.helveticaNowBold},
  name: {flex: 1, paddingHorizontal: 10},
})
