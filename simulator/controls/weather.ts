import {locateWithin} from '../seed/weather'
import {toIso} from '../service/clock'
import type {Service} from '../service/Service'
import {notFound} from '../service/ServiceError'

/** Adds the present moment to the timeline of an alert, with its vehicles that are there now. */
export function growTimeline({data, clock, realtime}: Service, weatherAlertId: string) {
  const timeline = data.weatherTimelines.get(weatherAlertId)
  const last = timeline?.snapshots.at(-1)
  if (!timeline || !last) throw notFound('There is no such timeline')
  timeline.snapshots.push({
    ...last,
    timestamp: toIso(clock.now()),
    vehicleLocations: timeline.vehicleDetails.flatMap(({_id}) => {
      const place = data.vehicles.get(_id)?.stats?.location?.value
      const area = timeline.geometries[last.details.geometryIndex]!
      return locateWithin(area, _id, place && {latitude: place.lat, longitude: place.lon})
    }),
  })
  realtime.toWeather(weatherAlertId)
}
