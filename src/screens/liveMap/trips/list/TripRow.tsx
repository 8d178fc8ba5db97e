import {isEqual} from 'es-toolkit'
import {memo} from 'react'
import {StyleSheet, View} from 'react-native'

import {chosenState} from '@/components/Pressable/chosenState'
import {RectButton} from '@/components/Pressable/RectButton'
import {Text} from '@/components/Text/Text'
import {tellDistance} from '@/state/preferredUnits/tellFigures'
import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import type {CondensedTrip} from '@/state/tripDays/tripRows'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'
import {tellDuration, tellPlace, tellTimes} from './tripTexts'

interface TripRowProps {
  trip: CondensedTrip
  isSelected: boolean
  onPress: () => void
}

/** From where to where, when, and how far. */
export const TripRow = memo(
  function TripRow({trip, isSelected, onPress}: TripRowProps) {
    const theme = useTheme()
    const units = usePreferredUnits()
    const {started, ended} = tellTimes(trip)
    const miles = trip.speedMetrics?.tripDistance
    const green = theme['generic/green']
    // On the coloured ground grey is hard to read.
    const quiet = theme[isSelected ? 'text/body' : 'text/body-2']
    return (
      <RectButton
        {...chosenState(isSelected)}
        onPress={onPress}
        style={[styles.row, isSelected && {backgroundColor: theme['surface/cell-selected']}]}
      >
        {isSelected && <View style={[styles.mark, {backgroundColor: theme['button/primary']}]} />}
        <View style={styles.road}>
          <View style={[styles.dot, {borderColor: green}, ended && {backgroundColor: green}]} />
          <View style={[styles.line, {backgroundColor: theme['text/placeholder']}]} />
          <View
            style={[
              styles.dot,
              ended
                ? {borderColor: theme['generic/red'], backgroundColor: theme['generic/red']}
                : {borderColor: theme['button/primary'], backgroundColor: theme['button/primary']},
            ]}
          />
        </View>
        <View style={styles.ends}>
          <End time={started} place={tellPlace(trip.start)} color={quiet} />
          {trip.end && ended ? (
            <End time={ended} place={tellPlace(trip.end)} color={quiet} />
          ) : (
            <Text style={[styles.driving, {color: theme[isSelected ? 'text/body' : 'text/link']}]}>
              Driving now
            </Text>
          )}
        </View>
        <View style={styles.size}>
          <Text style={styles.distance}>
            {miles === undefined ? '–' : tellDistance(miles, units)}
          </Text>
          <Text style={[styles.duration, {color: quiet}]}>{tellDuration(trip)}</Text>
        </View>
      </RectButton>
    )
  },
  // Each answer of the service makes all trips anew.
  (before, next) => before.isSelected === next.isSelected && isEqual(before.trip, next.trip),
)

const End = ({time, place, color}: {time: string; place: string; color: string}) => (
  <View style={styles.end}>
    <Text numberOfLines={1} style={styles.time}>
      {time}
    </Text>
    <Text numberOfLines={1} style={[styles.place, {color}]}>
      {place}
    </Text>
  </View>
)

const DOT = 9
const LINE_HEIGHT = 20

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingVertical: 10},
  mark: {position: 'absolute', top: 0, bottom: 0, left: 0, width: 4},
  road: {alignItems: 'center', paddingVertical: (LINE_HEIGHT - DOT) / 2},
  dot: {width: DOT, height: DOT, borderRadius: DOT / 2, borderWidth: 2},
  line: {flex: 1, width: 1.5, marginVertical: 2, borderRadius: 1},
  ends: {flex: 1, gap: 6},
  end: {flexDirection: 'row', gap: 8},
  time: {minWidth: 70, lineHeight: LINE_HEIGHT, fontVariant: ['tabular-nums']},
  place: {flex: 1, lineHeight: LINE_HEIGHT},
  driving: {lineHeight: LINE_HEIGHT, fontFamily: fonts.helveticaNowBold},
  size: {alignItems: 'flex-end', gap: 6},
  distance: {lineHeight: LINE_HEIGHT, fontFamily: fonts.helveticaNowBold},
  duration: {lineHeight: LINE_HEIGHT, fontSize: 13},
})
