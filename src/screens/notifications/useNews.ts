import {useEffect} from 'react'
import {shallowEqual, useSelector, useStore} from 'react-redux'

import {lookAt, lookAway, markAllViewed} from '@/state/alerts/actions'
import type {RootState} from '@/state/rootReducer'

import {type AlertTab, alertTabs} from './alertTabs'
import {countNews, countUnviewed} from './selectNews'

/** Counts the new notifications of each tab. The service is informed as soon as the user opens a tab, but on
 * the screen its notifications stay new until he leaves the tab. */
export function useNews(vehicleId: string, tab: AlertTab, isBeforeUser: boolean) {
  const {dispatch, getState} = useStore<RootState>()
  const news = useSelector(
    (state: RootState) => alertTabs.map(each => countNews(state, {vehicleId, tab: each})),
    shallowEqual,
  )
  useEffect(() => {
    if (!isBeforeUser || tab.id === 'pinned') return
    const state = getState()
    const count = countUnviewed(state, {vehicleId, tab})
    if (state.alerts.lookedAt && count === 0) return
    const {sources} = tab
    dispatch(lookAt({vehicleId, sources, count}))
    dispatch(markAllViewed({vehicleId, sources}))
  }, [dispatch, getState, isBeforeUser, tab, vehicleId])

  // Notifications that the user has not seen stay new.
  useEffect(() => () => void dispatch(lookAway()), [dispatch, tab, vehicleId])

  return (other: AlertTab) => news[alertTabs.indexOf(other)]!
}
