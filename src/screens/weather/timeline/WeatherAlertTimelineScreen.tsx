import {useCallback, useEffect, useMemo, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {useDispatch, useStore} from 'react-redux'

import {ServerData} from '@/components/ServerData/ServerData'
import {useFetch} from '@/components/ServerData/useFetch'
import {Text} from '@/components/Text/Text'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {parseMessage} from '@/state/realtime/parseMessage'
import {useRealtimeUpdates} from '@/state/realtime/useRealtimeUpdates'
import {abort} from '@/state/requests/actions'
import {hasRecordGone} from '@/state/requests/errorPayload'
import type {Fetch} from '@/state/requests/useFetchWhile'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {
  clearWeatherAlertTimeline,
  FETCH_WEATHER_ALERT_TIMELINE,
  fetchWeatherAlertTimeline,
} from '@/state/weatherAlertTimeline/actions'
import {fonts} from '@/themes/fontFamilies'

import {Replay} from './Replay'

/** A weather alert that affects vehicles of the user, with its timeline. */
export const WeatherAlertTimelineScreen: NavigationComponent = () => {
  const weatherAlertId = useGlobalNavigationProps('WeatherAlertTimelineScreen', 'weatherAlertId')
  const timeline = useSelector(({weatherAlertTimeline}: RootState) => weatherAlertTimeline.data)
  const fetch = useFetch(fetchWeatherAlertTimeline, [{weatherAlertId}])
  const isAlertGone = hasRecordGone(fetch.error)
  const refreshes = useRefreshButton(weatherAlertId, fetch, isAlertGone)
  useForgetTimeline()
  if (!timeline && isAlertGone) {
    return (
      <Explanation title="Alert No Longer Available">
        The National Weather Service has withdrawn it, or it was over some time ago.
      </Explanation>
    )
  }
  return (
    <ServerData name="the timeline" fetch={fetch} data={timeline}>
      {timeline =>
        timeline.snapshots.length > 0 ? (
          <Replay timeline={timeline} refreshes={refreshes} />
        ) : (
          <Explanation title="No Timeline Yet">
            The alert can be replayed as soon as the National Weather Service has followed it for a
            while.
          </Explanation>
        )
      }
    </ServerData>
  )
}
WeatherAlertTimelineScreen.navigationOptions = {topBar: {title: {text: 'NWS Alert Timeline'}}}

const Explanation = ({title, children}: {title: string; children: string}) => (
  <View style={styles.empty}>
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    <Text style={styles.explanation}>{children}</Text>
  </View>
)

/** Enabled when the service has newer data than the screen. Returns how often it was pressed. */
function useRefreshButton(weatherAlertId: string, {retry, status}: Fetch, isAlertGone: boolean) {
  const {getState} = useStore<RootState>()
  const {data, loading} = useSelector(({weatherAlertTimeline}: RootState) => weatherAlertTimeline)
  const [outdated, setOutdated] = useState<typeof data>()
  const [presses, setPresses] = useState(0)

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

  const isOld = data === outdated || (status === 'failed' && !isAlertGone)
  useTopBarButton({
    id: 'refreshWeatherAlertTimelineButton',
    text: 'Refresh',
    fontFamily: fonts.helveticaNowRegular,
    state: loading.length > 0 ? 'loading' : isOld ? 'enabled' : 'disabled',
    onPress() {
      setOutdated(undefined)
      setPresses(presses + 1)
      retry()
    },
  })
  return presses
}

/** Otherwise the next alert would first show this one's timeline. */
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
