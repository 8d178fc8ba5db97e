import type {ReactNode} from 'react'
import {useSelector} from 'react-redux'

import type {RootState} from '@/state/rootReducer'
import {TOGGLE_STATES} from '@/state/tripDetailBannerToggleState/actions'

import {
  COLLAPSED_FLOATING_CARD_HEIGHT,
  EXPANDED_FLOATING_CARD_HEIGHT,
  FLOATING_CARD_BOTTOM_MARGIN,
  TRIPS_BOTTOM_SHEET_HEADER_HEIGHT,
} from '../heights'
import {useTripSheetSnapPoints} from './snapPoints'
import {TripsSheetProvider} from './tripSheets'

/** At its lowest the sheet shows its header, and the card of the selected trip above it. */
export function TripsBottomSheetProvider({children}: {children: ReactNode}) {
  const isCardExpanded = useSelector(
    (state: RootState) => state.tripDetailBannerToggleState.data === TOGGLE_STATES.expanded,
  )
  const cardHeight = isCardExpanded ? EXPANDED_FLOATING_CARD_HEIGHT : COLLAPSED_FLOATING_CARD_HEIGHT
  const snapPoints = useTripSheetSnapPoints(
    cardHeight + FLOATING_CARD_BOTTOM_MARGIN + TRIPS_BOTTOM_SHEET_HEADER_HEIGHT,
  )
  return <TripsSheetProvider snapPoints={snapPoints}>{children}</TripsSheetProvider>
}
