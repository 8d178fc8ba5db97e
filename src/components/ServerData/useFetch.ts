import {useIsScreenFocused} from '@/navigation/context/useIsScreenFocused'
import {useApplicationState} from '@/platform/appState/useApplicationState'
import {selectIsSessionSettled} from '@/state/authorization/selectors'
import type {Action} from '@/state/requests/actions'
import {type Fetch, type FetchOptions, useFetchWhile} from '@/state/requests/useFetchWhile'
import {useSelector} from '@/state/useSelector'

/** Fetches the data of the enclosing screen whenever the user comes to it, also from another application, and
 * whenever the arguments change. After a failure it tries again as soon as the service can be reached.
 *
 *     const fetch = useFetch(fetchCareEvents, [{vehicleId}])
 *     const events = useSelector(selectCareEvents)
 *     return (
 *       <ServerData name="the care plan" fetch={fetch} data={events} empty={<NoCareEvents />}>
 *         {events => <CareTimeline events={events} />}
 *       </ServerData>
 *     )
 *
 * Pass null while the arguments are not known yet. Call `fetch.refresh()` when the user pulls the list down or a
 * live message arrives. Use `onSuccess` only for values that the store does not keep. */
export const useFetch = <Args extends unknown[], Asked extends Action>(
  createAction: (...args: Args) => Asked,
  args: Args | null,
  options?: FetchOptions<Asked>,
): Fetch => useFetchWhile(useIsScreenInUse(), createAction, args, options)

/** Whether the enclosing screen is in front and the session is settled. */
export function useIsScreenInUse() {
  const isFocused = useIsScreenFocused()
  const isActive = useApplicationState() === 'active'
  const isSessionSettled = useSelector(selectIsSessionSettled)
  return isFocused && isActive && isSessionSettled
}
