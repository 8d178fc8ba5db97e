import {throttle} from 'es-toolkit'
import {useEffect, useMemo} from 'react'
import {useStore} from 'react-redux'

import {WEATHER_ZOOM_LOD} from '@/components/WeatherAlert/zoomLevels'
import {Logger} from '@/platform/logger/Logger'
import {abort} from '@/state/requests/actions'
import type {RootState} from '@/state/rootReducer'
import {
  clearCurrentWeatherAlerts,
  FETCH_CURRENT_WEATHER_ALERTS,
  fetchCurrentWeatherAlerts,
} from '@/state/weatherAlerts/actions'

import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'

const INTERVAL = 5000

const isTooFar = (zoom: number) => zoom < WEATHER_ZOOM_LOD.SHOW_ALERTS

/** Keeps known which weather alerts are in force where the live map looks, unless it looks from too far away. */
export function useWeatherSearch() {
  const {dispatch, getState} = useStore<RootState>()
  const {getMapViewRef} = useVehiclesMapViewContext()
  const operations = useMemo(() => {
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
      if (!isTooFar(zoom) && isKnown) dispatch(fetchCurrentWeatherAlerts(corners))
    }
    return {
      lookAround: throttle(() => void search().catch(Logger.error), INTERVAL),
      forgetFromAfar(zoom: number) {
        const {data, loading} = getState().weatherAlerts
        if (!isTooFar(zoom) || (data.length === 0 && loading.length === 0)) return
        // A late answer would bring them back.
        dispatch(abort(FETCH_CURRENT_WEATHER_ALERTS))
        dispatch(clearCurrentWeatherAlerts())
      },
    }
  }, [dispatch, getMapViewRef, getState])
  useEffect(() => operations.lookAround.cancel, [operations])
  return operations
}
