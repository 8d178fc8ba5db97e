import {toIso} from '../service/clock'
import type {Service} from '../service/Service'
import {notFound} from '../service/ServiceError'
import type {LonLat} from '../types'

/** Adds the present moment to the timeline of an alert, with where its vehicles are now. */
export function growTimeline({data, clock, realtime}: Service, weatherAlertId: string) {
  const timeline = data.weatherTimelines.get(weatherAlertId)
  const last = timeline?.snapshots.at(-1)
  if (!timeline || !last) throw notFound('There is no such timeline')
  timeline.snapshots.push({
    ...last,
    timestamp: toIso(clock.now()),
    vehicleLocations: timeline.vehicleDetails.flatMap(({_id}) => {
      const place = data.vehicles.get(_id)?.stats?.location?.value
      if (!place) return []
      const coordinates: LonLat = [place.lon, place.lat]
      return [{location: {geometry: {coordinates}, properties: {vehicleId: _id}}}]
    }),
  })
  realtime.toWeather(weatherAlertId)
}
