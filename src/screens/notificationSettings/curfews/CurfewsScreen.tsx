import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'

import {FencesList} from '../fences/FencesList'
import {curfewKind} from '../fences/fenceKinds'
import {listTopBar} from '../fences/topBars'

/** Lists the curfews of a vehicle. */
export const CurfewsScreen: NavigationComponent = () => (
  <FencesList
    kind={curfewKind}
    vehicleId={useGlobalNavigationProps('CurfewsScreen', 'vehicleId')}
  />
)
CurfewsScreen.navigationOptions = listTopBar(curfewKind)
