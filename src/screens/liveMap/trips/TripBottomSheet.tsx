import {BottomSheetModal} from '@/components/Sheet/BottomSheetModal'
import {withGlobalNavigationPropsForBottomSheet} from '@/components/Sheet/withGlobalNavigationPropsForBottomSheet'

import {LaterSheetContent} from '../later/LaterSheetContent'
import {useTrackScreenViewOnBottomSheetFocus} from '../sheets/useTrackScreenViewOnBottomSheetFocus'
import {useTripDetailsSheet} from './tripSheets'
import {useFollowSheetTrip} from './useFollowSheetTrip'
import {useSheetColumn} from './useSheetColumn'
import {useTripsMapPadding} from './useTripsMapPadding'

/** A single trip: its addresses, figures and events. */
export const TripBottomSheet = withGlobalNavigationPropsForBottomSheet(useTripDetailsSheet)(() => {
  const sheet = useTripDetailsSheet()
  useFollowSheetTrip(sheet)
  useTripsMapPadding(sheet)
  useTrackScreenViewOnBottomSheetFocus({context: sheet, screenName: 'Trip'})
  return (
    <BottomSheetModal
      sheet={sheet}
      // Opens fully: if it is beside the map, it has only two snap points, and the last one is used.
      index={2}
      accessibilityLabel="Trip Details"
      activeOffsetY={[-1, 1]}
      failOffsetX={[-5, 5]}
      style={useSheetColumn()}
    >
      <LaterSheetContent name="TripDetailsContent" />
    </BottomSheetModal>
  )
})
