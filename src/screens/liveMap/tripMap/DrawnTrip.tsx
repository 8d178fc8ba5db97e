import {useIsMarkerGliding} from '../markers/useIsMarkerGliding'
import {useMapTrip} from '../selection'
import {LiveLine} from './LiveLine'
import {Route} from './Route'
import {TripMarkers} from './TripMarkers'

/** The selected trip on the live map. */
export function DrawnTrip() {
  const trip = useMapTrip()
  const isMarkerGliding = useIsMarkerGliding()
  if (!trip?.summary) return null
  return (
    <>
      {trip.inProgress && isMarkerGliding && <LiveLine />}
      <Route {...trip.summary} />
      <TripMarkers key={trip.id} trip={trip} summary={trip.summary} />
    </>
  )
}
