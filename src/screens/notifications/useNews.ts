import {sumBy} from 'es-toolkit'
import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {shallowEqual, useDispatch, useSelector} from 'react-redux'

import {markAllViewed, PAGE_LENGTH, setAllViewed} from '@/state/alerts/actions'
import {selectAlertsOfTab} from '@/state/alerts/selectors'
import type {RootState} from '@/state/rootReducer'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {type AlertTab, alertTabs} from './alertTabs'

/** Tells how much is new on each tab. The service hears at once that the user has a tab before him; to him its
 * notifications stay new until he turns to another. */
export function useNews(vehicleId: string, tab: AlertTab, isBeforeUser: boolean) {
  const dispatch = useDispatch()
  const unviewed = useSelector(
    (state: RootState) => alertTabs.map(each => countUnviewed(state, vehicleId, each)),
    shallowEqual,
  )
  const listed = useSelector(
    (state: RootState) => alertTabs.map(each => countListed(state, vehicleId, each)),
    shallowEqual,
  )
  /** How much was new when the service was told last. */
  const [told, setTold] = useState(0)
  const toldTab = useRef<AlertTab>(undefined)

  const tell = useEffectEvent(() => {
    const news = unviewed[alertTabs.indexOf(tab)]!
    if (toldTab.current === tab && news === 0) return
    toldTab.current = tab
    setTold(news)
    dispatch(markAllViewed({vehicleId, sources: tab.sources}))
  })
  useEffect(() => {
    if (isBeforeUser && tab.id !== 'pinned') tell()
  }, [isBeforeUser, tab])

  useEffect(() => {
    if (tab.id === 'pinned') return
    return () => {
      // What the user has not had before him stays new.
      if (toldTab.current === tab) dispatch(setAllViewed({vehicleId, sources: tab.sources}))
    }
  }, [dispatch, tab, vehicleId])

  return (other: AlertTab) => {
    const index = alertTabs.indexOf(other)
    const onList = listed[index]!
    // Older ones are not loaded yet, and will come without a mark.
    const isMoreThanListed = other === tab && onList >= PAGE_LENGTH
    return Math.max(unviewed[index]!, onList, isMoreThanListed ? told : 0)
  }
}

/** As far as the service knows. */
function countUnviewed(state: RootState, vehicleId: string, {sources}: AlertTab) {
  const counts = getVehicleByVehicleId(state, {vehicleId})?.unviewedAlertsCountByType ?? {}
  return sumBy(sources, source => counts[source] ?? 0)
}

/** Those that are marked on the list. */
const countListed = (state: RootState, vehicleId: string, {id}: AlertTab) =>
  selectAlertsOfTab(state, {vehicleId, tab: id}).filter(({viewed}) => !viewed).length
