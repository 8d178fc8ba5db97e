import type {ViewStyle} from 'react-native'

import {trimCountry} from '@/components/Address/trimCountry'
import {CircleMarker} from '@/components/CircleMarker/CircleMarker'
import {CalloutPressable} from '@/components/Map/CalloutPressable'
import type {Coordinate} from '@/components/Map/map.types'
import {CalloutDetail} from '@/components/MapViewCallout/CalloutDetail'
import {MapViewCallout, MapViewCalloutTitleText} from '@/components/MapViewCallout/MapViewCallout'
import {TripEventMapViewCallout} from '@/components/MapViewCallout/TripEventMapViewCallout'
import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import {formatDate} from '@/platform/dates/dates'
import {isIOS} from '@/platform/device/operatingSystem'
import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import type {Trip, TripSummary} from '@/state/trips/trip'
import {useTheme} from '@/themes/useTheme'

import {LARGEST_TRIP_MARKER_SIZE} from '../map/mapConstants'
import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'
import {type ShownEvent, toShownEvents} from './tripEvents'
import {useCentre} from './useCentre'

interface TripMarkersProps {
  trip: Trip
  summary: TripSummary
}

/** Where a trip began and ended, and what happened on the way. */
export function TripMarkers({summary, trip}: TripMarkersProps) {
  const theme = useTheme()
  const units = usePreferredUnits()
  const {end, start, vehicleId} = trip
  const green = theme['generic/green']
  return (
    <>
      {summary.startCoordinate && (
        <EndMarker
          title="Trip Start"
          {...start}
          utcOffset={start.utcOffset}
          coordinate={summary.startCoordinate}
          heading={summary.startHeading}
          look={
            trip.inProgress
              ? {backgroundColor: theme['generic/white'], borderColor: green, borderWidth: 3}
              : {backgroundColor: green}
          }
        />
      )}
      {summary.endCoordinate && (
        <EndMarker
          title="Trip End"
          {...end}
          utcOffset={start.utcOffset}
          coordinate={summary.endCoordinate}
          heading={summary.endHeading}
          look={{backgroundColor: theme['generic/red']}}
          zIndex={ABOVE_START}
        />
      )}
      {toShownEvents(summary, units).map(event => (
        <EventMarker
          key={`${event.kind}-${event.timestamp}`}
          {...event}
          utcOffset={start.utcOffset}
          vehicleId={vehicleId}
        />
      ))}
    </>
  )
}

/** Many a trip ends where it began. */
const ABOVE_START = 6

interface EndMarkerProps {
  title: string
  coordinate: Coordinate
  heading?: number
  address?: string
  timestamp?: string
  utcOffset: string
  look: ViewStyle
  zIndex?: number
}

function EndMarker({
  address = '',
  coordinate,
  heading,
  look,
  timestamp,
  title,
  utcOffset,
  zIndex,
}: EndMarkerProps) {
  const theme = useTheme()
  const centre = useCentreOnMarker()
  const showAddress = () =>
    ThrottleNavigation.showOverlay(
      screen('AddressBottomCardSheetOverlay', {title, address, ...coordinate, heading}),
    )
  return (
    <CircleMarker
      accessibilityLabel={title}
      coordinate={coordinate}
      onPress={() => centre(coordinate)}
      style={look}
      zIndex={zIndex}
    >
      <MapViewCallout minHeight={100} onPress={isIOS() ? undefined : showAddress}>
        <MapViewCalloutTitleText>{title}</MapViewCalloutTitleText>
        <CalloutPressable onPress={showAddress}>
          <Text numberOfLines={2} style={{color: theme['text/link']}}>
            {trimCountry(address)}
          </Text>
        </CalloutPressable>
        <Text style={{color: theme['text/body-2']}}>
          {timestamp && formatDate(timestamp, 'timeWithSeconds', utcOffset)}
        </Text>
      </MapViewCallout>
    </CircleMarker>
  )
}

interface EventMarkerProps extends ShownEvent {
  utcOffset: string
  vehicleId: string
}

function EventMarker({
  coordinate,
  details,
  icon,
  kind,
  timestamp,
  title,
  utcOffset,
  vehicleId,
}: EventMarkerProps) {
  const theme = useTheme()
  const centre = useCentreOnMarker()
  return (
    <CircleMarker
      accessibilityLabel={title}
      coordinate={coordinate}
      icon={<Icon name={icon} size={26} color={theme['generic/white']} />}
      onPress={() => centre(coordinate)}
      size={LARGEST_TRIP_MARKER_SIZE}
      style={{backgroundColor: theme['marker/primary']}}
    >
      <TripEventMapViewCallout
        {...coordinate}
        cacheKey={`${kind}-${vehicleId}`}
        minHeight={70 + 15 * details.length}
        timestamp={formatDate(timestamp, 'timeWithSeconds', utcOffset)}
        title={title}
      >
        {details.map(([label, text]) => (
          <CalloutDetail key={label} label={label}>
            {text}
          </CalloutDetail>
        ))}
      </TripEventMapViewCallout>
    </CircleMarker>
  )
}

/** There is one callout of a trip at a time. */
function useCentreOnMarker() {
  const {getPolylineMarkerRef} = useVehiclesMapViewContext()
  const centre = useCentre()
  return (place: Coordinate) => {
    getPolylineMarkerRef().current?.hide()
    centre(place)
  }
}
