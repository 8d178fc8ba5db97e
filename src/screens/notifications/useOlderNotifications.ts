import {useState} from 'react'

import {fetchAlerts, PAGE_LENGTH} from '@/state/alerts/actions'
import type {AlertMessage} from '@/state/alerts/alertMessage'
import type {SuccessEntry} from '@/state/requests/createSlice'
import {useAsyncActionDispatcher} from '@/state/requests/useAsyncActionDispatcher'
import {useOutcome} from '@/state/requests/useOutcome'

import type {NotificationsTab} from './notificationTabs'

/** Loads older notifications of a tab, a page at a time. */
export function useOlderNotifications(
  vehicleId: string,
  {id, sources}: NotificationsTab,
  notifications: readonly AlertMessage[],
) {
  const [page, [fetch]] = useAsyncActionDispatcher('alerts', fetchAlerts)
  const {isLoading, error} = page
  const oldest = notifications.findLast(({isMoved}) => !isMoved)
  const [oldestOfAll, setOldestOfAll] = useState<AlertMessage['_id']>()
  useOutcome(page, {
    onSuccess({data}: SuccessEntry<unknown[]>) {
      if (data?.length !== PAGE_LENGTH) setOldestOfAll(oldest?._id)
    },
  })
  const hasMore = oldest?._id !== oldestOfAll

  const load = () => {
    if (!oldest || isLoading) return
    const isPinned = id === 'pinned'
    fetch({
      vehicleId,
      archived: isPinned,
      before: oldest._id,
      source: isPinned ? undefined : sources,
    })
  }
  const state = isLoading ? 'loading' : error ? 'failed' : 'idle'
  return {state, load, hasMore} as const
}
