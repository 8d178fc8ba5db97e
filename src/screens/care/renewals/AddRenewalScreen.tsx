import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'

import {addingOptions, useAddingTopBar} from '../records/topBars'
import {RenewalForm} from './RenewalForm'

export const AddRenewalScreen: NavigationComponent = () => (
  <RenewalForm
    vehicleId={useGlobalNavigationProps('AddRenewalScreen', 'vehicleId')}
    onDone={useAddingTopBar('Renewal')}
  />
)
AddRenewalScreen.navigationOptions = addingOptions('Renewal')
