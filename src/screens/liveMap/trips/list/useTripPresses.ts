import type {RefObject} from 'react'
import type {ViewInstance} from 'react-native'
import {useDispatch, useStore} from 'react-redux'

import {openImpact} from '@/components/MessageBanner/openImpact'
import {isAtTop} from '@/components/Sheet/snapping'
import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'
import {isAndroid} from '@/platform/device/operatingSystem'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import type {RootState} from '@/state/rootReducer'
import type {CondensedTrip} from '@/state/tripDays/tripRows'
import {readTrip} from '@/state/trips/tripFacts'
import {toggleTrip} from '@/state/tripsListMultiSelect/actions'
import {useTheme} from '@/themes/useTheme'

import {useSheetTripId} from '../../selection'
import {useTripOpener, useTripSelector} from '../tripActions'
import {useTripTimelineSheet} from '../tripSheets'
import {useTripMenu} from '../useTripMenu'
import type {TripItem} from './tripItems'

/** Handles presses on the trips of the list. */
export function useTripPresses({scrollTo}: {scrollTo: (item: TripItem) => void}) {
  const theme = useTheme()
  const dispatch = useDispatch()
  const {getState} = useStore<RootState>()
  const sheet = useTripTimelineSheet()
  const isOneColumn = useAvailableLayoutColumns() === 1
  const selectedTripId = useSheetTripId()
  const select = useTripSelector()
  const open = useTripOpener()
  const showMenu = useTripMenu()

  const selectOnce = ({trip}: TripItem, animated: boolean) => {
    if (trip._id !== selectedTripId) select(trip, animated)
  }
  return {
    onPress: useLatestCallback((item: TripItem) => {
      const coversMap =
        isOneColumn && isAtTop(sheet.animatedSnapPosition.get(), sheet.snapPoints.get())
      // On Android, the map moves slowly below a sheet, and would still be moving when it becomes visible.
      selectOnce(item, !(isAndroid() && coversMap))
      if (getState().tripsListMultiSelect.tripIds.length > 0) return
      if (item.key === selectedTripId) open(item.key)
      else if (coversMap) {
        sheet.snapToIndex(sheet.snapPoints.get().length - 2)
        scrollTo(item)
      }
    }),
    onMorePress: useLatestCallback((item: TripItem, anchor: RefObject<ViewInstance | null>) => {
      const tripId = item.key
      selectOnce(item, !isAndroid())
      showMenu({
        tripId,
        facts: readTrip(undefined, item.trip),
        anchor,
        options: [
          {title: 'Details', onPress: () => open(tripId)},
          {
            title: 'Multi-select',
            onPress() {
              sheet.expand()
              dispatch(toggleTrip(tripId))
            },
          },
        ],
      })
    }),
    onImpactPress: useLatestCallback(({impactIds, start, vehicleId}: CondensedTrip) =>
      openImpact({vehicleId, eventId: impactIds?.at(-1), time: start.timeStamp}, theme),
    ),
  }
}
