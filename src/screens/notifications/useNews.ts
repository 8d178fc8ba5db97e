import {pick, sumBy, without} from 'es-toolkit'
import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {markAllViewed, setAllViewed} from '@/state/alerts/actions'
import {whenRefused} from '@/state/requests/change'
import type {RootState} from '@/state/rootReducer'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import type {AlertCounts} from '@/state/vehicles/vehicleDocument'

import type {AlertTab} from './alertTabs'

const nothing: AlertCounts = {}

/** Tells how much is new on each tab. The service hears at once that the user has a tab before him; to him its
 * notifications stay new until he turns to another. */
export function useNews(vehicleId: string, tab: AlertTab, isBeforeUser: boolean) {
  const dispatch = useDispatch()
  const unviewed = useSelector(
    (state: RootState) =>
      getVehicleByVehicleId(state, {vehicleId})?.unviewedAlertsCountByType ?? nothing,
  )
  /** What was new on this tab each time that the service was told. */
  const [seen, setSeen] = useState<readonly AlertCounts[]>([])
  const markedTab = useRef<AlertTab>(undefined)

  const mark = useEffectEvent(() => {
    const {sources} = tab
    const news = pick(unviewed, sources)
    if (markedTab.current === tab && count([news], tab) === 0) return
    markedTab.current = tab
    setSeen(all => [...all, news])
    const takeBack = () => setSeen(all => without(all, news))
    dispatch(whenRefused(markAllViewed({vehicleId, sources}), takeBack))
  })
  useEffect(() => {
    if (isBeforeUser && tab.id !== 'pinned') mark()
  }, [isBeforeUser, tab])

  useEffect(() => {
    if (tab.id === 'pinned') return
    return () => {
      setSeen([])
      dispatch(setAllViewed({vehicleId, sources: tab.sources}))
    }
  }, [dispatch, tab, vehicleId])

  return (other: AlertTab) => count(other === tab ? [unviewed, ...seen] : [unviewed], other)
}

const count = (counts: readonly AlertCounts[], {sources}: AlertTab) =>
  sumBy(counts, each => sumBy(sources, source => each[source] ?? 0))
