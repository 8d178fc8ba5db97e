import {useEffect, useLayoutEffect, useMemo, useState} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {useDispatch} from 'react-redux'

import {AwaitedView} from '@/components/ServerData/AwaitedView'
import {useFetch} from '@/components/ServerData/useFetch'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'
import {useIsWindowLow} from '@/components/Window/useIsWindowLow'
import {isIPad} from '@/components/Window/WindowDimensionsProvider'
import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import {screenHost} from '@/navigation/host/screenHost'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {formatDate} from '@/platform/dates/dates'
import {isIOS} from '@/platform/device/operatingSystem'
import {fetchGeoZones} from '@/state/geoZones/actions'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {
  fetchIncidentSummary,
  fetchIncidentSummaryCleanup,
  type IncidentSummary,
} from '@/state/incidentDetection/actions'
import {selectIncidentSummary} from '@/state/incidentDetection/selectors'
import type {RootState} from '@/state/rootReducer'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'
import {fetchTripAndSummary} from '@/state/trips/actions'
import {selectTripByVehicleIdAndTripId} from '@/state/trips/selectors'
import {useSelector} from '@/state/useSelector'
import {fetchVehicle} from '@/state/vehicles/actions'
import {useTheme} from '@/themes/useTheme'

import {HelpButton} from './HelpButton'
import {ImpactCard} from './ImpactCard'
import {ImpactMap} from './ImpactMap'
import {toSamples} from './samples'

const CARD_HEIGHT = 335
const CARD_WIDTH = 375
const underCard = {top: 0, right: 0, bottom: CARD_HEIGHT, left: 0}

/** A possible impact: where it happened, how fast the car was, and a button to get help. */
export const IncidentDetectionScreen: NavigationComponent = () => {
  const theme = useTheme()
  // A link may lack the event's id, and the service then finds none.
  const {vehicleId, eventId = '', time} = useGlobalNavigationProps('IncidentDetectionScreen')
  const {bottom} = useSafeAreaInsets()
  const isCardBeside = useIsCardBeside()
  const isCardOver = isIOS() && !isCardBeside

  const {summary, fetch} = useIncidentSummary(vehicleId, eventId)
  const timeOfTrip = time ?? summary?.eventDetails.timestamp
  const trip = useTripAt(vehicleId, timeOfTrip)
  const samples = useMemo(() => (summary ? toSamples(summary.impactSummary) : []), [summary])
  useFetch(fetchVehicle, [{vehicleId}])
  useFetch(fetchGeoZones, [{vehicleId}])
  useTopBar(summary)

  return (
    <View style={[{flex: 1}, isCardBeside && {flexDirection: 'row-reverse'}]}>
      <View style={{flex: 1}}>
        <ImpactMap
          vehicleId={vehicleId}
          samples={samples}
          trip={trip?.summary}
          padding={isCardOver ? underCard : undefined}
        />
      </View>
      <View
        style={[
          {backgroundColor: theme['surface/card']},
          isCardBeside ? {width: CARD_WIDTH} : {minHeight: CARD_HEIGHT},
          isCardOver
            ? [styles.floating, isIPad() && styles.atLeft, {bottom: Math.max(10, bottom)}]
            : {paddingBottom: bottom},
        ]}
      >
        <ScrollView contentContainerStyle={{flexGrow: 1}}>
          {summary ? (
            <ImpactCard summary={summary} time={timeOfTrip} />
          ) : (
            <>
              <AwaitedView name="the impact" fetch={fetch} />
              <HelpButton vehicleId={vehicleId} eventId={eventId} style={styles.help} />
            </>
          )}
        </ScrollView>
      </View>
    </View>
  )
}
IncidentDetectionScreen.navigationOptions = {
  topBar: {title: {text: ''}, leftButtons: [cancelButton('incidentDetectionCloseButton', 'Close')]},
  modalPresentationStyle: 'pageSheet',
}

/** In a low window, the card would leave no room for the map above it. */
function useIsCardBeside() {
  const isLow = useIsWindowLow()
  return useAvailableLayoutColumns() === 2 && isLow
}

/** Fetches the summary until it is there: it never changes. */
function useIncidentSummary(vehicleId: string, eventId: string) {
  const dispatch = useDispatch()
  const summary = useSelector((state: RootState) =>
    selectIncidentSummary(state, {vehicleId, eventId}),
  )
  const fetch = useFetch(fetchIncidentSummary, summary ? null : [{eventId}])
  useEffect(
    () => () => {
      dispatch(fetchIncidentSummaryCleanup({vehicleId, eventId}))
    },
    [dispatch, eventId, vehicleId],
  )
  return {summary, fetch}
}

/** The trip that contains a time. */
function useTripAt(vehicleId: string, time: string | undefined) {
  const [tripId, setTripId] = useState<string>()
  const known = tripId ? {_id: tripId} : time && {containsTime: time}
  useFetch(fetchTripAndSummary, known ? [{vehicleId, ...known}] : null, {
    onSuccess: ({data}) => setTripId(data.id),
  })
  return useSelector((state: RootState) =>
    selectTripByVehicleIdAndTripId(state, {vehicleId, tripId}),
  )
}

/** Shows the time of the impact in the top bar, in the colour for impacts. */
function useTopBar(summary: IncidentSummary | undefined) {
  const theme = useTheme()
  const componentId = useHostComponentId()
  const {timestamp, timezone} = summary?.eventDetails ?? {}
  useLayoutEffect(() => {
    screenHost.mergeOptions(componentId, {
      topBar: {background: {color: theme['header/impact']}},
      layout: {componentBackgroundColor: theme.vehiclesScreenBackgroundColor},
    })
  }, [componentId, theme])
  useLayoutEffect(() => {
    if (!timestamp || !timezone) return
    const [date, time] = (['shortDate', 'timeWithSeconds'] as const).map(format =>
      formatDate(timestamp, format, timezone),
    )
    screenHost.mergeOptions(componentId, {
      topBar: {title: {text: 'Possible Impact'}, subtitle: {text: `${date} at ${time}`}},
    })
  }, [componentId, timestamp, timezone])
}

const styles = StyleSheet.create({
  floating: {
    position: 'absolute',
    left: 10,
    right: 10,
    borderRadius: 10,
    boxShadow: '0 3px 5px #0000001a',
  },
  atLeft: {maxWidth: CARD_WIDTH},
  help: {marginHorizontal: 15, marginBottom: 20},
})
