import {startTransition, useEffect, useState} from 'react'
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

import {useCentre} from '../camera/views'
import {LARGEST_TRIP_MARKER_SIZE} from '../map/sizes'
import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'
import {type ShownEvent, toShownEvents} from './tripEvents'

interface TripMarkersProps {
  trip: Trip
  summary: TripSummary
}

/** The markers for the start, the end and the events of a trip. */
export function TripMarkers({summary, trip}: TripMarkersProps) {
  const theme = useTheme()
  const {end, start, vehicleId} = trip
  const green = theme['generic/green']
  return (
    <>
      {summary.startCoordinate && (
        <EndMarker
          // A phone draws a marker's content only once.
          key={String(trip.inProgress)}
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
      {useGradually(toShownEvents(summary)).map(event => (
        <EventMarker
          key={`${event.kind.name}-${event.timestamp}`}
          event={event}
          utcOffset={start.utcOffset}
          vehicleId={vehicleId}
        />
      ))}
    </>
  )
}

const STEP = 10

/** Returns the items in growing portions. A long trip has hundreds of events, and this lets the map draw the
 * route in between. */
function useGradually<Item>(items: readonly Item[]) {
  const [count, setCount] = useState(0)
  const isComplete = count >= items.length
  useEffect(() => {
    if (!isComplete) startTransition(() => setCount(count + STEP))
  }, [count, isComplete])
  return items.slice(0, count)
}

/** Many trips end where they began. */
const ABOVE_START = 6

interface EndMarkerProps {
  title: string
  coordinate: Coordinate
  heading?: number
  address?: string
  timestamp?: string
  utcOffset: string | undefined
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

interface EventMarkerProps {
  event: ShownEvent
  utcOffset: string | undefined
  vehicleId: string
}

function EventMarker({event, utcOffset, vehicleId}: EventMarkerProps) {
  const {coordinate, kind, timestamp} = event
  const theme = useTheme()
  const centre = useCentreOnMarker()
  return (
    <CircleMarker
      accessibilityLabel={kind.title}
      coordinate={coordinate}
      icon={<Icon name={kind.icon} size={26} color={theme['generic/white']} />}
      onPress={() => centre(coordinate)}
      size={LARGEST_TRIP_MARKER_SIZE}
      style={{backgroundColor: theme['marker/primary']}}
    >
      <TripEventMapViewCallout
        {...coordinate}
        cacheKey={`${kind.name}-${vehicleId}`}
        minHeight={kind.minHeight}
        timestamp={<EventTime timestamp={timestamp} utcOffset={utcOffset} />}
        title={kind.title}
      >
        <EventDetails {...event} />
      </TripEventMapViewCallout>
    </CircleMarker>
  )
}

const EventTime = ({
  timestamp,
  utcOffset,
}: Pick<EventMarkerProps, 'utcOffset'> & {timestamp: string}) =>
  formatDate(timestamp, 'timeWithSeconds', utcOffset)

const EventDetails = ({toDetails}: Pick<ShownEvent, 'toDetails'>) =>
  toDetails(usePreferredUnits()).map(([label, text]) => (
    <CalloutDetail key={label} label={label}>
      {text}
    </CalloutDetail>
  ))

/** Only one callout of a trip is open at a time. */
function useCentreOnMarker() {
  const {getPolylineMarkerRef} = useVehiclesMapViewContext()
  const centre = useCentre()
  return (place: Coordinate) => {
    getPolylineMarkerRef().current?.hide()
    centre(place)
  }
}
