import {StyleSheet, View} from 'react-native'
import {useDerivedValue} from 'react-native-reanimated'

import {NewBadge} from '@/components/Badge/NewBadge'
import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'
import {Icon} from '@/icons/Icon'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {useTheme} from '@/themes/useTheme'

import {VEHICLES_MAP_BUTTON_PADDING} from '../map/sizes'
import {useMapTripId} from '../selection'
import {useLeadingKind} from '../sheets/leadingSheet'
import {FadingView, useOpacityBelowTrips, WithVehiclePosition} from './FadingView'
import {MapButton} from './MapButton'
import {useTopOfControls} from './useTopOfControls'

/** Opens the map settings. Hidden while no map is visible. */
export function VehiclesMapViewSettingsButton() {
  const top = useTopOfControls()
  const isOneColumn = useAvailableLayoutColumns() === 1
  const opacityBelowTrips = useOpacityBelowTrips()
  const opacity = useDerivedValue(() => (isOneColumn ? opacityBelowTrips.get() : 1))
  // The map then shows the trip, wherever the vehicle is.
  const hasTrip = useMapTripId() !== undefined
  const isShowingTrip = useLeadingKind() !== 'cards' && hasTrip
  return (
    <FadingView animatedOpacity={opacity} style={[styles.place, {top}]}>
      {isShowingTrip ? (
        <SettingsButton />
      ) : (
        <WithVehiclePosition>
          <SettingsButton />
        </WithVehiclePosition>
      )}
    </FadingView>
  )
}

function SettingsButton() {
  const theme = useTheme()
  const hasNewFeature = useSelector(
    ({map}: RootState) => !map.hasSeenNewTrafficFeature || !map.hasSeenNewWeatherFeature,
  )
  return (
    <View>
      <MapButton
        aria-label="Map settings"
        onPress={() => ThrottleNavigation.showOverlay(screen('MapSettingsBottomSheetOverlay'))}
      >
        <Icon name="layers" size={24} color={theme['icon/alerts']} />
      </MapButton>
      {hasNewFeature && <NewBadge style={styles.badge} textStyle={styles.badgeText} />}
    </View>
  )
}

const styles = StyleSheet.create({
  place: {position: 'absolute', right: VEHICLES_MAP_BUTTON_PADDING},
  badge: {position: 'absolute', top: -8, right: -5, borderRadius: 4, pointerEvents: 'none'},
  badgeText: {fontSize: 9, paddingVertical: 2, paddingHorizontal: 4},
})
