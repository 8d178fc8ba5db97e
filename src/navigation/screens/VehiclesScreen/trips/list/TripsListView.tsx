/*
 * Chooses what the trips sheet shows for the selected vehicle: the list, a notice that there are
 * no trips, a failure with a button to retry, or a spinner. The rows come from the store, while
 * the parent, which does the loading, passes in the failure and the retry.
 */
import {StyleSheet} from 'react-native'
import {useSelector} from 'react-redux'

import {ActivityIndicator} from '@/components/ActivityIndicator/ActivityIndicator'
import {Button} from '@/components/Button/Button'
import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import type {RootState} from '@/state/rootReducer'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {useSelectedVehicleId} from '../../selection'
import {useTripMonths} from '../useTripMonths'
import {TripsList} from './TripsList'
import {VisibleArea} from './VisibleArea'

interface TripsListViewProps {
  hasFailed: boolean
  onRetry: () => void
}

/** The vehicle's trips, or why there are none. */
export function TripsListView({hasFailed, onRetry}: TripsListViewProps) {
  const theme = useTheme()
  const vehicleId = useSelectedVehicleId()
  const months = useTripMonths()
  const rows = useSelector((state: RootState) =>
    vehicleId ? state.tripDays.data?.[vehicleId] : undefined,
  )
  // Only a known and empty list of months means that there are no trips. Undefined months fall
  // through to the rows, the failure or the spinner.
  if (months?.length === 0)
    return (
      <VisibleArea>
        <Icon name="route" size={40} color={theme['text/placeholder']} />
        <Text style={styles.title}>No trips found.</Text>
        <Text style={[styles.explanation, {color: theme['text/body-2']}]}>
          They appear here as soon as the vehicle is driven.
        </Text>
      </VisibleArea>
    )
  // Rows win over a failure, so a list that is already there stays. The key gives another vehicle
  // a new list, which does not take over the state of the last one.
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
  explanation: {textAlign: 'center'},
})
