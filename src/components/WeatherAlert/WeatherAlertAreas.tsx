import {useMemo} from 'react'
import {type SharedValue, useDerivedValue} from 'react-native-reanimated'

import {Marker} from '@/components/Map/Marker'
import type {Coordinate} from '@/components/Map/map.types'
import {Polygon} from '@/components/Map/Polygon'
import {useSharedState} from '@/components/Motion/useSharedState'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import type {WeatherAlertRecord} from '@/state/weatherAlerts/weatherAlert'
import {useTheme} from '@/themes/useTheme'

import {toAreas} from './toAreas'
import {useSeverityColor} from './useSeverityColor'
import {WeatherAlertUniqueId} from './WeatherAlertUniqueId'
import {WEATHER_ZOOM_LOD} from './zoomLevels'

interface WeatherAlertAreasProps {
  alert: Pick<WeatherAlertRecord, 'center' | 'event' | 'geometry' | 'severity' | 'uniqueId'>
  showsId: boolean
  zIndex?: number
  /** Called for a press on the alert's id. iOS does not report where an area was pressed, so the map handles
   * that. */
  onPress?: (event: {coordinate: Coordinate}) => void
}

/** The areas of a weather alert on the map, each with the alert's id. */
export function WeatherAlertAreas({
  alert: {center, event, geometry, severity, uniqueId},
  onPress,
  showsId,
  zIndex = 0,
}: WeatherAlertAreasProps) {
  const color = useSeverityColor(severity)
  const idColor = useIdColor()
  const areas = useMemo(() => toAreas({center, geometry}), [center, geometry])
  return areas.map(({centre, outline}, index) => [
    <Polygon
      key={`area ${index}`}
      coordinates={outline}
      strokeColor={color}
      fillColor={`${color}33`}
    />,
    showsId && centre && uniqueId && (
      <Marker
        key={`id ${index}`}
        accessibilityLabel={event}
        coordinate={centre}
        zIndex={zIndex + index}
        onPress={onPress}
      >
        <WeatherAlertUniqueId uniqueId={uniqueId} fontSize={11} color={idColor} />
      </Marker>
    ),
  ])
}

/** Whether a map is zoomed in far enough to show the ids of weather alerts. */
export const useShowsIds = (zoom: Pick<SharedValue<number>, 'get'>) =>
  useSharedState(useDerivedValue(() => zoom.get() >= WEATHER_ZOOM_LOD.SHOW_ALERTS_AND_ID))

/** Satellite pictures are dark in both themes. */
function useIdColor() {
  const theme = useTheme()
  const mapType = useSelector(({map}: RootState) => map.preferredTripMapType)
  return theme[mapType === 'standard' ? 'text/body' : 'generic/white']
}
