import {useCallback, useEffect, useMemo, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {useDispatch, useSelector, useStore} from 'react-redux'

import {ServerData} from '@/components/ServerData/ServerData'
import {useFetch} from '@/components/ServerData/useFetch'
import {Text} from '@/components/Text/Text'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {parseMessage} from '@/state/realtime/parseMessage'
import {useRealtimeUpdates} from '@/state/realtime/useRealtimeUpdates'
import {abort} from '@/state/requests/actions'
import type {Fetch} from '@/state/requests/useFetchWhile'
import type {RootState} from '@/state/rootReducer'
import {
  clearWeatherAlertTimeline,
  FETCH_WEATHER_ALERT_TIMELINE,
  fetchWeatherAlertTimeline,
} from '@/state/weatherAlertTimeline/actions'
import {fonts} from '@/themes/fontFamilies'

import {Replay} from './Replay'

/** A weather alert that concerns the user's vehicles, over time. */
export const WeatherAlertTimelineScreen: NavigationComponent = () => {
  const weatherAlertId = useGlobalNavigationProps('WeatherAlertTimelineScreen', 'weatherAlertId')
  const timeline = useSelector(({weatherAlertTimeline}: RootState) => weatherAlertTimeline.data)
  const fetch = useFetch(fetchWeatherAlertTimeline, [{weatherAlertId}])
  useRefreshButton(weatherAlertId, fetch)
  useForgetTimeline()
  return (
    <ServerData name="the timeline" fetch={fetch} data={timeline}>
      {timeline => (timeline.snapshots.length > 0 ? <Replay timeline={timeline} /> : <NoPast />)}
    </ServerData>
  )
}
WeatherAlertTimelineScreen.displayName = 'WeatherAlertTimelineScreen'
WeatherAlertTimelineScreen.navigationOptions = {topBar: {title: {text: 'NWS Alert Timeline'}}}

const NoPast = () => (
  <View style={styles.empty}>
    <Text role="heading" style={styles.title}>
      No Timeline Yet
    </Text>
    <Text style={styles.explanation}>
      The alert can be replayed as soon as the National Weather Service has followed it for a while.
    </Text>
  </View>
)

/** Can be pressed when the service knows more than the screen shows. */
function useRefreshButton(weatherAlertId: string, {retry, status}: Fetch) {
  const {getState} = useStore<RootState>()
  const {data, loading} = useSelector(({weatherAlertTimeline}: RootState) => weatherAlertTimeline)
  const [outdated, setOutdated] = useState<typeof data>()

  const topic = useMemo(
    () => ({exchange: 'weather', topic: `weather.${weatherAlertId}.updated`}),
    [weatherAlertId],
  )
  const listen = useCallback(
    (message: string) => {
      const isRefetch = parseMessage(message).action === 'refetch'
      if (isRefetch) setOutdated(getState().weatherAlertTimeline.data)
    },
    [getState],
  )
  useRealtimeUpdates(topic, listen)

  const isOld = data === outdated || status === 'failed'
  useTopBarButton({
    id: 'refreshWeatherAlertTimelineButton',
    text: 'Refresh',
    fontFamily: fonts.helveticaNowRegular,
    state: loading.length > 0 ? 'busy' : isOld ? 'enabled' : 'disabled',
    onPress() {
      setOutdated(undefined)
      retry()
    },
  })
}

/** The next alert must not begin with this one's past. */
function useForgetTimeline() {
  const dispatch = useDispatch()
  useEffect(
    () => () => {
      dispatch(abort(FETCH_WEATHER_ALERT_TIMELINE))
      dispatch(clearWeatherAlertTimeline())
    },
    [dispatch],
  )
}

const styles = StyleSheet.create({
  empty: {flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10, padding: 30},
  title: {fontFamily: fonts.helveticaNowBold, fontSize: 18, textAlign: 'center'},
  explanation: {lineHeight: 20, textAlign: 'center'},
})
