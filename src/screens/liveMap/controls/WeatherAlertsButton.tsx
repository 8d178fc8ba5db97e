import {StyleSheet, View} from 'react-native'
import {useDerivedValue} from 'react-native-reanimated'

import {NotificationBadge} from '@/components/Badge/NotificationBadge'
import {useSharedState} from '@/components/Motion/useSharedState'
import {WEATHER_ZOOM_LOD} from '@/components/WeatherAlert/zoomLevels'
import {Icon} from '@/icons/Icon'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {DEFAULT_COMPONENT_ID, screen} from '@/navigation/rootLayout'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {useTheme} from '@/themes/useTheme'

import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'
import {WithVehiclePosition} from './FadingView'
import {MapButton} from './MapButton'

/** Opens the weather alerts. Its colour shows whether there are any in the area of the map. */
export function WeatherAlertsButton() {
  const theme = useTheme()
  const {animatedZoomLevel} = useVehiclesMapViewContext()
  const isTooFar = useSharedState(
    useDerivedValue(() => animatedZoomLevel.get() < WEATHER_ZOOM_LOD.SHOW_ALERTS),
  )
  const alerts = useSelector(({weatherAlerts}: RootState) => weatherAlerts.data)
  const count = alerts?.length ?? 0
  const isUnknown = isTooFar || !alerts
  const color = theme[count > 0 ? 'generic/red' : isUnknown ? 'icon/alerts' : 'generic/green']
  return (
    <WithVehiclePosition style={styles.place}>
      <View>
        <MapButton
          aria-label={count > 0 ? `Weather alerts: ${count}` : 'Weather alerts'}
          onPress={() =>
            ThrottleNavigation.push(
              DEFAULT_COMPONENT_ID,
              screen('WeatherAlertsScreen', {unavailable: isTooFar}),
            )
          }
          style={styles.button}
        >
          <Icon name="weather" color={color} />
        </MapButton>
        {count > 0 && <NotificationBadge count={count} style={styles.badge} />}
      </View>
    </WithVehiclePosition>
  )
}

const styles = StyleSheet.create({
  place: {marginBottom: 10, alignItems: 'flex-start'},
  button: {height: 35},
  badge: {position: 'absolute', top: -6, right: -6, pointerEvents: 'none'},
})
