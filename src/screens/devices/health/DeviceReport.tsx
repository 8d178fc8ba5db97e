import {type ReactNode, useRef} from 'react'
import {StyleSheet, View, type ViewInstance} from 'react-native'

import {trimCountry} from '@/components/Address/trimCountry'
import {TextButton} from '@/components/Button/TextButton'
import {Page} from '@/components/Layout/Page'
import {Link} from '@/components/Link/Link'
import {useShowMapAppsActionSheetCallback} from '@/components/MapApplications/useShowMapAppsActionSheetCallback'
import {PartRuleLink} from '@/components/NotificationRules/PartRuleLink'
import {LINE_MARGIN} from '@/components/Pressable/lineMargin'
import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {useEachMinute} from '@/platform/clock/useEachMinute'
import {formatCalendarWithSeconds} from '@/platform/dates/dates'
import type {DeviceHealth} from '@/state/deviceHealth/actions'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {DeviceGraphicWithStatusBadge} from './DeviceGraphicWithStatusBadge'
import {conditionOf} from './deviceCondition'

const UNKNOWN = '--'

interface DeviceReportProps {
  vehicleId: string
  imei: string
  health: DeviceHealth
  /** The vehicle's offset from UTC, for the times of the report. */
  utcOffset: string | undefined
}

/** The last report of a device, with explanations. */
export function DeviceReport({health, imei, utcOffset, vehicleId}: DeviceReportProps) {
  useEachMinute()
  const {lastCheckIn, location} = health.notFound ? {} : health
  return (
    <Page contentContainerStyle={styles.page}>
      <View style={styles.picture}>
        <DeviceGraphicWithStatusBadge condition={conditionOf(health)} />
      </View>
      <Message health={health} />
      <View>
        <RowView label="Last Health Check">
          <Text selectable style={styles.value}>
            {lastCheckIn ? formatCalendarWithSeconds(lastCheckIn, utcOffset) : UNKNOWN}
          </Text>
        </RowView>
        <RowView label="Reported Address">
          <Text selectable numberOfLines={2} style={styles.value}>
            {trimCountry(location?.address) || UNKNOWN}
          </Text>
        </RowView>
        <RowView label="Reported Coordinate">
          {location?.lat && location.lon ? (
            <Coordinate latitude={location.lat} longitude={location.lon} />
          ) : (
            <Text style={styles.value}>{UNKNOWN}</Text>
          )}
        </RowView>
        <RowView label="Signal Strength">
          <Signal health={health} />
        </RowView>
        <RowView label="IMEI" isLast>
          <Text selectable style={styles.value}>
            {health.notFound ? imei : health.imei}
          </Text>
        </RowView>
      </View>
      <View style={styles.rule}>
        <PartRuleLink vehicleId={vehicleId} rule="disconnect" />
      </View>
    </Page>
  )
}

function Message({health}: {health: DeviceHealth}) {
  const theme = useTheme()
  switch (conditionOf(health)) {
    case 'healthy':
      return null
    case 'notFound':
      return (
        <View style={styles.message}>
          <Text style={styles.title}>Drive the vehicle</Text>
          <Text style={styles.text}>
            Communication will begin about 10 minutes into the first drive. Device initialization
            requires the vehicle to be driven.
          </Text>
        </View>
      )
    case 'unhealthy':
      return (
        <View style={styles.message}>
          <Text style={styles.title}>Lost Connection</Text>
          <Text style={styles.text}>
            Sometimes, periodic check-ins don't happen as expected, but generally, there is no
            reason for concern.
          </Text>
          <Link url="/en/articles/1018750-cellular-network-connectivity" hitSlop={LINE_MARGIN}>
            <Text style={{color: theme['text/interactive']}}>More Information</Text>
          </Link>
        </View>
      )
  }
}

interface RowViewProps {
  label: string
  isLast?: boolean
  children: ReactNode
}

function RowView({children, isLast = false, label}: RowViewProps) {
  const theme = useTheme()
  return (
    <View
      style={[
        styles.row,
        {borderBottomColor: theme['border/primary']},
        isLast && {borderBottomWidth: 0},
      ]}
    >
      <Text style={styles.label}>{label}</Text>
      {children}
    </View>
  )
}

function Coordinate(place: {latitude: number; longitude: number}) {
  const anchor = useRef<ViewInstance>(null)
  const showMapApplications = useShowMapAppsActionSheetCallback({...place, anchor})
  return (
    <View ref={anchor} style={styles.link}>
      <TextButton onPress={showMapApplications} style={styles.coordinate}>
        {`${place.latitude}, ${place.longitude}`}
      </TextButton>
    </View>
  )
}

/** The strength of the signal, with a link to an explanation. */
function Signal({health}: {health: DeviceHealth}) {
  const theme = useTheme()
  const condition = conditionOf(health)
  const rssi = condition === 'healthy' && !health.notFound ? health.rssi : undefined
  const text =
    rssi !== undefined ? `RSSI ${rssi}dBm` : condition === 'unhealthy' ? 'Lost connection' : UNKNOWN
  return (
    <Link
      url="/en/articles/4231290-signal-strength-rssi"
      hitSlop={LINE_MARGIN}
      style={styles.signal}
    >
      <Text>{text}</Text>
      <Icon
        name="signal"
        size={18}
        color={theme[rssi === undefined ? 'text/body' : 'text/interactive']}
      />
    </Link>
  )
}

const styles = StyleSheet.create({
  page: {flexGrow: 1, gap: 20, paddingBottom: 20},
  picture: {alignItems: 'center'},
  message: {alignItems: 'center', gap: 10, paddingHorizontal: 30},
  title: {fontFamily: fonts.helveticaNowBold, fontSize: 18, textAlign: 'center'},
  text: {maxWidth: 300, lineHeight: 20, textAlign: 'center'},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    minHeight: 48,
    marginHorizontal: 30,
    paddingVertical: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  label: {fontFamily: fonts.helveticaNowBold},
  value: {flex: 1, lineHeight: 18, textAlign: 'right'},
  link: {flex: 1, alignItems: 'flex-end'},
  coordinate: {fontFamily: fonts.helveticaNowRegular, textAlign: 'right'},
  signal: {flex: 1, flexDirection: 'row', justifyContent: 'flex-end', alignItems: 'center', gap: 8},
  rule: {flexGrow: 1, justifyContent: 'flex-end'},
})
