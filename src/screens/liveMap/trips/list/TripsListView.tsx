import {StyleSheet} from 'react-native'
import {useSelector} from 'react-redux'

import {ActivityIndicator} from '@/components/ActivityIndicator/ActivityIndicator'
import {Button} from '@/components/Button/Button'
import {Text} from '@/components/Text/Text'
import type {RootState} from '@/state/rootReducer'
import {fonts} from '@/themes/fontFamilies'

import {useSheetVehicleId} from '../../selection'
import {useTripMonths} from '../useTripMonths'
import {NoTripsFoundView} from './NoTripsFoundView'
import {TripsList} from './TripsList'
import {VisibleArea} from './VisibleArea'

interface TripsListViewProps {
  hasFailed: boolean
  onRetry: () => void
}

/** The vehicle's trips, or why there are none. */
export function TripsListView({hasFailed, onRetry}: TripsListViewProps) {
  const vehicleId = useSheetVehicleId()
  const months = useTripMonths()
  const rows = useSelector((state: RootState) =>
    vehicleId ? state.tripDays.data?.[vehicleId] : undefined,
  )
  if (months?.length === 0) return <NoTripsFoundView />
  if (rows) return <TripsList key={vehicleId} rows={rows} />
  return (
    <VisibleArea>
      {hasFailed ? (
        <>
          <Text style={styles.title}>The trips could not be loaded.</Text>
          <Button onPress={onRetry}>Try Again</Button>
        </>
      ) : (
        <ActivityIndicator aria-label="Loading trips" />
      )}
    </VisibleArea>
  )
}

const styles = StyleSheet.create({
  title: {fontFamily: fonts.helveticaNowBold, fontSize: 18, textAlign: 'center'},
})
