import {useState} from 'react'

import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import type {RootState} from '@/state/rootReducer'
import {isMonthHeader, type TripDay, type TripRows} from '@/state/tripDays/tripRows'
import {useSelector} from '@/state/useSelector'

import {useSheetVehicleId} from '../../selection'

/** The days whose trips are shown: at first the newest one, or the day of a linked trip. A new day opens too. */
export function useOpenDays(rows: TripRows) {
  const vehicleId = useSheetVehicleId()
  const linkedDayId = useSelector((state: RootState) =>
    vehicleId ? state.tripDays.initialValues[vehicleId]?.dayId : undefined,
  )
  const [choices, setChoices] = useState<ReadonlyMap<string, boolean>>(new Map())
  const newest = rows.find(row => !isMonthHeader(row)) as TripDay | undefined
  const [first, setFirst] = useState(newest)
  if (!first && newest) setFirst(newest)

  const isOpen = ({key, date}: TripDay) =>
    choices.get(key) ??
    (key === (linkedDayId ?? first?.key) || (first !== undefined && date > first.date))
  return {
    isOpen,
    toggle: useLatestCallback((day: TripDay) =>
      setChoices(new Map(choices).set(day.key, !isOpen(day))),
    ),
  }
}
