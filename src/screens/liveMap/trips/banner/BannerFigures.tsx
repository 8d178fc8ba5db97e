import type {ReactNode} from 'react'
import {StyleSheet, View, type ViewStyle} from 'react-native'

import {FigureText} from '@/components/Text/FigureText'
import {Text} from '@/components/Text/Text'
import {useEachMinute} from '@/platform/clock/useEachMinute'
import {formatCalendarDay, formatDate} from '@/platform/dates/dates'
import {formatDistance, formatSpeed} from '@/state/preferredUnits/formatFigures'
import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import {COMMUNICATION_STATUSES} from '@/state/vehicles/vehicle'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {VehicleStatusMarker} from '../../markers/VehicleStatusMarker/VehicleStatusMarker'
import {useSheetVehicle} from '../../selection'
import {formatTripDuration} from '../formatTrip'
import {useLatestReport, useTripFacts} from '../tripOfSheet'
import {useIsNarrow} from './useIsNarrow'

const states = {
  [COMMUNICATION_STATUSES.onSchedule]: 'Driving',
  [COMMUNICATION_STATUSES.delayed]: 'Updates Delayed',
  [COMMUNICATION_STATUSES.stopped]: 'Updates Stopped',
}

/** The date, times and figures of the selected trip in two lines. */
export function BannerFigures() {
  const theme = useTheme()
  useEachMinute()
  const isNarrow = useIsNarrow()
  const units = usePreferredUnits()
  const facts = useTripFacts()
  const vehicle = useSheetVehicle()
  const {mph, reportedAt} = useLatestReport()
  const {startedAt, endedAt, isInProgress, miles, utcOffset} = facts
  if (!startedAt) return null

  const status = isInProgress ? vehicle?.communicationStatus : null
  const [green, red] = [theme['generic/green'], theme['generic/red']]
  const white = {color: theme['generic/white']}
  return (
    <>
      <View style={[styles.line, styles.upperLine]}>
        {status && <BannerText style={styles.title}>{states[status]}</BannerText>}
        {endedAt && (
          <BannerText style={styles.title}>{formatCalendarDay(startedAt, utcOffset)}</BannerText>
        )}
        {miles !== undefined && (
          <FigureText allowFontScaling={false}>{formatDistance(miles, units)}</FigureText>
        )}
        {status === COMMUNICATION_STATUSES.onSchedule && mph !== undefined && (
          <FigureText allowFontScaling={false}>{formatSpeed(mph, units, 'MPH')}</FigureText>
        )}
      </View>
      <View style={styles.line}>
        <View style={styles.times}>
          <Pill style={{borderColor: green, backgroundColor: endedAt && green}}>
            <BannerText style={[styles.time, endedAt && white]}>
              {formatDate(startedAt, 'time', utcOffset)}
            </BannerText>
          </Pill>
          <BannerText style={styles.arrow}>→</BannerText>
          {endedAt ? (
            <Pill style={{borderColor: red, backgroundColor: red}}>
              <BannerText style={[styles.time, white]}>
                {formatDate(endedAt, 'time', utcOffset)}
              </BannerText>
            </Pill>
          ) : (
            vehicle && (
              <Pill style={{borderColor: theme['border/primary']}}>
                {!isNarrow && (
                  <VehicleStatusMarker vehicleId={vehicle.id} size={10} shadowEnabled={false} />
                )}
                <BannerText style={styles.time}>
                  {reportedAt &&
                    formatDate(
                      reportedAt,
                      isNarrow ? 'time' : 'timeWithSeconds',
                      vehicle.utcOffset,
                    )}
                </BannerText>
              </Pill>
            )
          )}
        </View>
        <FigureText numberOfLines={1} allowFontScaling={false} style={styles.duration}>
          {formatTripDuration(startedAt, endedAt ?? reportedAt)}
        </FigureText>
      </View>
    </>
  )
}

/** One line each, because the banner has a fixed height. */
const BannerText = (props: Parameters<typeof Text>[0]) => (
  <Text numberOfLines={1} allowFontScaling={false} {...props} />
)

const Pill = ({children, style}: {children: ReactNode; style: ViewStyle}) => (
  <View style={[styles.pill, style]}>{children}</View>
)

const styles = StyleSheet.create({
  line: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 6},
  upperLine: {alignItems: 'baseline', marginBottom: 4},
  title: {flexShrink: 1, fontFamily: fonts.helveticaNowBold},
  times: {flexDirection: 'row', alignItems: 'center'},
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 20,
    paddingHorizontal: 6,
    borderWidth: 1,
    borderRadius: 10,
  },
  time: {fontSize: 11},
  arrow: {marginHorizontal: 3, fontFamily: fonts.helveticaNowBold, fontSize: 11},
  duration: {flex: 1, fontSize: 12, textAlign: 'right'},
})
