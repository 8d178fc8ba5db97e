import {throttle} from 'es-toolkit'
import {useEffect, useMemo} from 'react'
import {useStore} from 'react-redux'

import {WEATHER_ZOOM_LOD} from '@/components/WeatherAlert/zoomLevels'
import {now} from '@/platform/clock/clock'
import {Logger} from '@/platform/logger/Logger'
import {useOnServiceReachable} from '@/state/apiHealth/useOnServiceReachable'
import {abort} from '@/state/requests/actions'
import type {RootState} from '@/state/rootReducer'
import {useEveryChange} from '@/state/useEveryChange'
import {
  clearCurrentWeatherAlerts,
  FETCH_CURRENT_WEATHER_ALERTS,
  fetchCurrentWeatherAlerts,
} from '@/state/weatherAlerts/actions'

import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'

/** A map that moves looks no more often than this. */
const INTERVAL = 5000

/** A map that rests looks again once its alerts are older than this. */
const MAX_AGE = 5 * 60_000

const isTooFar = (zoom: number) => zoom < WEATHER_ZOOM_LOD.SHOW_ALERTS

/** Keeps the weather alerts in the area of the live map up to date, unless it is zoomed out too far. */
export function useWeatherSearch() {
  const {dispatch, getState} = useStore<RootState>()
  const {getMapViewRef} = useVehiclesMapViewContext()
  const operations = useMemo(() => {
    /** Null while no search is needed; in the past while the latest search has no answer. */
    let freshUntil: number | null = null
    const search = async () => {
      const map = getMapViewRef().current
      if (!map) return
      const [{zoom}, {northEast, southWest}] = await Promise.all([
        map.getCamera(),
        map.getMapBoundaries(),
      ])
      // The service expects the north-east corner in the fields for the minimum.
      const corners = {
        minLat: northEast.latitude,
        minLng: northEast.longitude,
        maxLat: southWest.latitude,
        maxLng: southWest.longitude,
      }
      const isKnown = Object.values(corners).every(Number.isFinite)
      if (isTooFar(zoom) || !isKnown) return
      freshUntil = 0
      dispatch(fetchCurrentWeatherAlerts(corners))
    }
    const lookAround = throttle(() => void search().catch(Logger.error), INTERVAL)
    return {
      lookAround,
      noteAnswer() {
        freshUntil = now() + MAX_AGE
      },
      /** For a map that does not move, after a failure and when the user comes back to it. */
      lookAgain() {
        const isLooking = getState().weatherAlerts.loading.length > 0
        if (freshUntil !== null && freshUntil < now() && !isLooking) lookAround()
      },
      forgetFromAfar(zoom: number) {
        if (!isTooFar(zoom)) return
        freshUntil = null
        const {data, loading} = getState().weatherAlerts
        if (!data && loading.length === 0) return
        // A late answer would restore them.
        dispatch(abort(FETCH_CURRENT_WEATHER_ALERTS))
        dispatch(clearCurrentWeatherAlerts())
      },
    }
  }, [dispatch, getMapViewRef, getState])
  useEffect(() => operations.lookAround.cancel, [operations])
  useEveryChange(
    ({weatherAlerts}) => weatherAlerts.successes[0],
    answer => {
      if (answer) operations.noteAnswer()
    },
  )
  useOnServiceReachable(operations.lookAgain)
  return operations
}
