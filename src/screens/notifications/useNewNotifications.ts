import {useEffect} from 'react'
import {shallowEqual, useStore} from 'react-redux'

import {lookAt, lookAway, markAllViewed} from '@/state/alerts/actions'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'

import {countNew, countUnviewed} from './countNewNotifications'
import {type NotificationsTab, notificationTabs} from './notificationTabs'

/** Counts the new notifications of each tab. The service is informed as soon as the user opens a tab, but on
 * the screen its notifications stay new until he leaves the tab. */
export function useNewNotifications(vehicleId: string, tab: NotificationsTab, isVisible: boolean) {
  const {dispatch, getState} = useStore<RootState>()
  const newCounts = useSelector(
    (state: RootState) => notificationTabs.map(each => countNew(state, {vehicleId, tab: each})),
    shallowEqual,
  )
  useEffect(() => {
    if (!isVisible || tab.id === 'pinned') return
    const state = getState()
    const count = countUnviewed(state, {vehicleId, tab})
    if (state.alerts.lookedAt && count === 0) return
    const {sources} = tab
    dispatch(lookAt({vehicleId, sources, count}))
    dispatch(markAllViewed({vehicleId, sources}))
  }, [dispatch, getState, isVisible, tab, vehicleId])

  // Notifications that the user has not seen stay new.
  useEffect(() => () => void dispatch(lookAway()), [dispatch, tab, vehicleId])

  return (other: NotificationsTab) => newCounts[notificationTabs.indexOf(other)]!
}
