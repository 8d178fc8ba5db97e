import {useClose} from '@/navigation/commands/useClose'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'

import {addingOptions} from '../records/topBars'
import {RenewalForm} from './RenewalForm'

export const AddRenewalScreen: NavigationComponent = () => (
  <RenewalForm
    vehicleId={useGlobalNavigationProps('AddRenewalScreen', 'vehicleId')}
    onDone={useClose('modal')}
  />
)
AddRenewalScreen.navigationOptions = addingOptions('Renewal')
