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

const INTERVAL = 5000

/** Alerts are issued and expire also while the map rests. */
const MAX_AGE = 5 * 60_000

const isTooFar = (zoom: number) => zoom < WEATHER_ZOOM_LOD.SHOW_ALERTS

/** Keeps known which weather alerts are in force where the live map looks, unless it looks from too far away. */
export function useWeatherSearch() {
  const {dispatch, getState} = useStore<RootState>()
  const {getMapViewRef} = useVehiclesMapViewContext()
  const operations = useMemo(() => {
    /** Null while there is nothing to know; past while the latest search has no answer. */
    let freshUntil: number | null = null
    const search = async () => {
      const map = getMapViewRef().current
      if (!map) return
      const [{zoom}, {northEast, southWest}] = await Promise.all([
        map.getCamera(),
        map.getMapBoundaries(),
      ])
      // The service takes the north-east corner for the least one.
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
      /** A map that rests would not look again after a failure, or when the user comes back to it. */
      lookAgain() {
        const isLooking = getState().weatherAlerts.loading.length > 0
        if (freshUntil !== null && freshUntil < now() && !isLooking) lookAround()
      },
      forgetFromAfar(zoom: number) {
        if (!isTooFar(zoom)) return
        freshUntil = null
        const {data, loading} = getState().weatherAlerts
        if (!data && loading.length === 0) return
        // A late answer would bring them back.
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
