import {BottomSheetModal} from '@/components/Sheet/BottomSheetModal'
import {withGlobalNavigationPropsForBottomSheet} from '@/components/Sheet/withGlobalNavigationPropsForBottomSheet'

import {LaterSheetContent} from '../later/LaterSheetContent'
import {useTrackScreenViewOnBottomSheetFocus} from '../sheets/useTrackScreenViewOnBottomSheetFocus'
import {useTripBottomSheetContext} from './tripSheets'
import {useBottomSheetTripMapBound} from './useBottomSheetTripMapBound'
import {useSheetColumn} from './useSheetColumn'
import {useTripsMapPadding} from './useTripsMapPadding'

/** One trip: where it led, its figures, and what happened on it. */
export const TripBottomSheet = withGlobalNavigationPropsForBottomSheet(useTripBottomSheetContext)(
  () => {
    const sheet = useTripBottomSheetContext()
    useBottomSheetTripMapBound(sheet)
    useTripsMapPadding(sheet)
    useTrackScreenViewOnBottomSheetFocus({context: sheet, screenName: 'Trip'})
    return (
      <BottomSheetModal
        sheet={sheet}
        // Fully open: beside the map there are only two places, and it takes the last one.
        index={2}
        accessibilityLabel="Trip Details"
        activeOffsetY={[-1, 1]}
        failOffsetX={[-5, 5]}
        style={useSheetColumn()}
      >
        <LaterSheetContent name="TripBottomSheetContent" />
      </BottomSheetModal>
    )
  },
)
