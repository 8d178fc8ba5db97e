import {AwaitedView} from '@/components/ServerData/AwaitedView'
import type {Fetch} from '@/state/requests/useFetchWhile'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'

import {useSheetVehicleId} from '../../selection'
import {useTripMonths} from '../useTripMonths'
import {NoTripsFoundView} from './NoTripsFoundView'
import {TripsList} from './TripsList'
import {VisibleArea} from './VisibleArea'

/** The vehicle's trips, or the reason why there are none. */
export function TripsListView({fetch}: {fetch: Fetch}) {
  const vehicleId = useSheetVehicleId()
  const months = useTripMonths()
  const rows = useSelector((state: RootState) =>
    vehicleId ? state.tripDays.data?.[vehicleId] : undefined,
  )
  if (months?.length === 0) return <NoTripsFoundView />
  if (rows) return <TripsList key={vehicleId} rows={rows} />
  return (
    <VisibleArea>
      {/* The months may be loaded while their trips are not. */}
      <AwaitedView name="the trips" fetch={fetch.status === 'answered' ? undefined : fetch} />
    </VisibleArea>
  )
}
