import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'

import {FencesList} from '../fences/FencesList'
import {geoZoneKind} from '../fences/fenceKinds'
import {listTopBar} from '../fences/topBars'

/** Lists the geo-zones of a vehicle. */
export const GeoZonesScreen: NavigationComponent = () => (
  <FencesList
    kind={geoZoneKind}
    vehicleId={useGlobalNavigationProps('GeoZonesScreen', 'vehicleId')}
  />
)
GeoZonesScreen.navigationOptions = listTopBar(geoZoneKind)
