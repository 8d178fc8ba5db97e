import {useRef} from 'react'
import {StyleSheet, type ViewInstance} from 'react-native'

import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {AwaitedView} from '@/components/ServerData/AwaitedView'
import {Icon} from '@/icons/Icon'
import {useTheme} from '@/themes/useTheme'

import {TRIP_DETAILS_HEADER_HEIGHT} from '../../heights'
import {useSheetTrip, useSheetTripId} from '../../selection'
import {FadingBody} from '../FadingBody'
import {formatTripDay} from '../formatTrip'
import {SheetHeader} from '../SheetHeader'
import {SheetSurface} from '../SheetSurface'
import {useTripFacts} from '../tripOfSheet'
import {useTripDetailsSheet} from '../tripSheets'
import {useBottomSheetFetchGeoZones} from '../useBottomSheetFetchGeoZones'
import {useBottomSheetFetchTrip} from '../useBottomSheetFetchTrip'
import {TRIP_GONE} from '../useLoadTrip'
import {useTripMenu} from '../useTripMenu'
import {TripDetailsTabs} from './TripDetailsTabs'
import {TripEnds} from './TripEnds'

/** Mounted while the sheet is open, and loads its data. */
export function TripDetailsContent() {
  const context = useTripDetailsSheet()
  const {failure, retry} = useBottomSheetFetchTrip({context})
  useBottomSheetFetchGeoZones({context})
  const trip = useSheetTrip()
  return (
    <SheetSurface color="surface/card-map">
      <TripHeader />
      <FadingBody isHiddenAtLowest>
        <TripEnds />
        {trip ? (
          <TripDetailsTabs trip={trip} />
        ) : (
          <AwaitedView
            name="the trip"
            gone={failure === 'deleted' && TRIP_GONE}
            fetch={{status: failure ? 'failed' : 'loading', retry}}
          />
        )}
      </FadingBody>
    </SheetSurface>
  )
}

function TripHeader() {
  const theme = useTheme()
  const sheet = useTripDetailsSheet()
  const facts = useTripFacts()
  const tripId = useSheetTripId()
  const moreButton = useRef<ViewInstance>(null)
  const showMenu = useTripMenu()
  return (
    <SheetHeader
      height={TRIP_DETAILS_HEADER_HEIGHT}
      title="Trip Details"
      subtitle={formatTripDay(facts)}
      backLabel="Back to the trips"
    >
      {tripId && (
        <BorderlessButton
          ref={moreButton}
          aria-label="More about the trip"
          onPress={() =>
            showMenu({
              tripId,
              facts,
              anchor: moreButton,
              onDelete: () => sheet.dismiss(),
            })
          }
          style={styles.more}
        >
          <Icon name="more" color={theme['text/body']} />
        </BorderlessButton>
      )}
    </SheetHeader>
  )
}

const styles = StyleSheet.create({
  more: {width: 45, height: 45, alignItems: 'center', justifyContent: 'center'},
})
