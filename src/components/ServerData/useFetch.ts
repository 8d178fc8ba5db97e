import {useSelector} from 'react-redux'

import {useIsScreenFocused} from '@/navigation/context/useIsScreenFocused'
import {useApplicationState} from '@/platform/appState/useApplicationState'
import {selectIsSessionSettled} from '@/state/authorization/selectors'
import type {Action} from '@/state/requests/actions'
import {type Fetch, type FetchOptions, useFetchWhile} from '@/state/requests/useFetchWhile'

/** Fetches what the enclosing screen shows: whenever the user comes to it, also from another application, and
 * whenever the arguments change. After a failure it is asked for again as soon as the service is well.
 *
 *     const fetch = useFetch(fetchCareEvents, [{vehicleId}])
 *     const events = useSelector(selectCareEvents)
 *     return (
 *       <ServerData name="the care plan" fetch={fetch} data={events} empty={<NoCareEvents />}>
 *         {events => <CareTimeline events={events} />}
 *       </ServerData>
 *     )
 *
 * While the arguments are not known yet, give null in their place. `fetch.refresh()` is for a list that the user
 * pulls down, or for a live message. `onSuccess` is for what only the answer can tell; the data are in the store. */
export const useFetch = <Args extends unknown[]>(
  createAction: (...args: Args) => Action,
  args: Args | null,
  options?: FetchOptions,
): Fetch => useFetchWhile(useIsScreenInUse(), createAction, args, options)

/** Whether the enclosing screen is in front and the session is settled. */
export function useIsScreenInUse() {
  const isFocused = useIsScreenFocused()
  const isActive = useApplicationState() === 'active'
  const isSessionSettled = useSelector(selectIsSessionSettled)
  return isFocused && isActive && isSessionSettled
}
