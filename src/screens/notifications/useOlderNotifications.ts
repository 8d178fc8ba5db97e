import {useState} from 'react'

import {useOlderRows} from '@/components/ServerData/useOlderRows'
import {fetchAlerts, PAGE_LENGTH} from '@/state/alerts/actions'
import type {AlertMessage} from '@/state/alerts/alertMessage'
import type {ActionOf} from '@/state/requests/actions'

import type {NotificationsTab} from './notificationTabs'

/** Loads older notifications of a tab, a page at a time. */
export function useOlderNotifications(
  vehicleId: string,
  {id, sources}: NotificationsTab,
  notifications: readonly AlertMessage[],
) {
  const oldest = notifications.findLast(({isMoved}) => !isMoved)
  const [oldestOfAll, setOldestOfAll] = useState<AlertMessage['_id']>()
  const {state, request} = useOlderRows<ActionOf<typeof fetchAlerts>>({
    onSuccess({data}) {
      if (data.length !== PAGE_LENGTH) setOldestOfAll(oldest?._id)
    },
  })
  const hasMore = oldest?._id !== oldestOfAll

  const load = () => {
    if (!oldest) return
    const isPinned = id === 'pinned'
    request(
      fetchAlerts({
        vehicleId,
        archived: isPinned,
        before: oldest._id,
        source: isPinned ? undefined : sources,
      }),
    )
  }
  return {state, load, hasMore} as const
}
