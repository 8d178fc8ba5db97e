import {View} from 'react-native'

import {LoadingView} from '@/components/Loading/LoadingView'
import {SwipeBackGestureCapturer} from '@/components/SwipeableTabs/SwipeBackGestureCapturer'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'

import {CircleScreen} from './CircleScreen'
import {PolygonMap} from './PolygonMap'
import {useStartingPlace} from './useStartingPlace'

/** Edits the place of a geo-zone on the map. The editor below holds the geo-zone. */
export const GeoZoneLocationScreen: NavigationComponent = () => {
  const vehicleId = useGlobalNavigationProps('GeoZoneLocationScreen', 'vehicleId')
  const {shape, zoom} = useSelector(({geoZones}: RootState) => geoZones.draft) ?? {}
  useStartingPlace(vehicleId)
  if (!shape || zoom === undefined) return <LoadingView />
  return (
    <View style={{flex: 1}}>
      {shape.type === 'POLYGON' ? (
        <PolygonMap shape={shape} vehicleId={vehicleId} />
      ) : (
        <CircleScreen shape={shape} zoom={zoom} />
      )}
      <SwipeBackGestureCapturer />
    </View>
  )
}
GeoZoneLocationScreen.navigationOptions = {topBar: {title: {text: 'Location'}}}
