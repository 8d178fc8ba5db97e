import type {RootState} from '@/state/rootReducer'
import {TOGGLE_STATES} from '@/state/tripDetailBannerToggleState/actions'
import {useSelector} from '@/state/useSelector'

import {
  COLLAPSED_FLOATING_CARD_HEIGHT,
  EXPANDED_FLOATING_CARD_HEIGHT,
  FLOATING_CARD_BOTTOM_MARGIN,
  TRIP_TIMELINE_HEADER_HEIGHT,
} from '../../heights'
import {useIsUnselectedTripMode} from '../tripsSheetProps'
import {useTripMonths} from '../useTripMonths'

/** The height of the banner on the sheet, including the gap below it. */
export const useBannerRoom = () => {
  const isExpanded = useSelector(
    (state: RootState) => state.tripDetailBannerToggleState.data === TOGGLE_STATES.expanded,
  )
  const height = isExpanded ? EXPANDED_FLOATING_CARD_HEIGHT : COLLAPSED_FLOATING_CARD_HEIGHT
  return height + FLOATING_CARD_BOTTOM_MARGIN
}

/** There is no banner without a trip. */
export function useIsBannerShown() {
  const hasNoTrips = useTripMonths()?.length === 0
  return !useIsUnselectedTripMode() && !hasNoTrips
}

/** The height of what the trips sheet shows above its list. */
export function useRoomAboveList() {
  const bannerRoom = useBannerRoom()
  return TRIP_TIMELINE_HEADER_HEIGHT + (useIsBannerShown() ? bannerRoom : 0)
}
