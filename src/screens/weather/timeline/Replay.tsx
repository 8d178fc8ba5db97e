import {useEffect, useMemo, useRef} from 'react'
import {View} from 'react-native'
import {type SharedValue, useDerivedValue, useSharedValue} from 'react-native-reanimated'

import {useSharedState} from '@/components/Motion/useSharedState'
import {now} from '@/platform/clock/clock'
import type {WeatherAlertTimeline} from '@/state/weatherAlertTimeline/weatherAlertTimeline'

import {WeatherAlertView} from '../alert/WeatherAlertView'
import {AffectedVehicles} from './AffectedVehicles'
import {findSnapshotIndex} from './findSnapshotIndex'
import {alertAt, vehiclesAt} from './moment'
import {TimeSlider} from './TimeSlider'

const MINUTE = 60_000

interface ReplayProps {
  timeline: WeatherAlertTimeline
  /** How often the user has asked for news. */
  refreshes: number
}

/** Shows how an alert has moved, and which of the user's vehicles were affected. */
export function Replay({refreshes, timeline}: ReplayProps) {
  const {expireDate, snapshots} = timeline
  const {end, times} = useMemo(() => {
    const times = snapshots.map(({timestampMs}) => timestampMs)
    // The slider needs some length even for an alert that was just issued. The phone's clock may be behind that
    // of the newest snapshot.
    const isOver = expireDate !== undefined && Date.parse(expireDate) < now()
    const latest = isOver ? Date.parse(expireDate) : now()
    const end = Math.max(times[0]! + MINUTE, times.at(-1)!, latest)
    return {end, times}
  }, [expireDate, snapshots])
  const animatedTime = useSharedValue(end)
  const before = useRef({end, refreshes})
  // Whoever looks at the newest state, or asks for it, gets what comes after it. Anybody else stays at his moment.
  useEffect(() => {
    const wantsNewest = refreshes !== before.current.refreshes
    if (wantsNewest || animatedTime.get() === before.current.end) animatedTime.set(end)
    before.current = {end, refreshes}
  }, [animatedTime, end, refreshes])
  return (
    <View style={{flex: 1}}>
      <TimeSlider animatedTime={animatedTime} end={end} snapshots={snapshots} times={times} />
      <Moment animatedTime={animatedTime} timeline={timeline} times={times} />
    </View>
  )
}

interface MomentProps {
  animatedTime: SharedValue<number>
  timeline: WeatherAlertTimeline
  /** The times of the snapshots. */
  times: readonly number[]
}

function Moment({animatedTime, timeline, times}: MomentProps) {
  const index = useSharedState(useDerivedValue(() => findSnapshotIndex(times, animatedTime.get())))
  // After a refresh, the index may still belong to the previous timeline.
  const snapshot = timeline.snapshots[index] ?? timeline.snapshots.at(-1)!
  const {alert, vehicles} = useMemo(
    () => ({alert: alertAt(timeline, snapshot), vehicles: vehiclesAt(timeline, snapshot)}),
    [snapshot, timeline],
  )
  return (
    <WeatherAlertView alert={alert} vehicles={vehicles}>
      <AffectedVehicles vehicles={timeline.vehicleDetails} />
    </WeatherAlertView>
  )
}
