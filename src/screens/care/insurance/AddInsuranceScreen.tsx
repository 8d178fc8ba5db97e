import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'

import {addingOptions, useAddingTopBar} from '../records/topBars'
import {InsuranceForm} from './InsuranceForm'

export const AddInsuranceScreen: NavigationComponent = () => (
  <InsuranceForm
    vehicleId={useGlobalNavigationProps('AddInsuranceScreen', 'vehicleId')}
    onDone={useAddingTopBar('Insurance')}
  />
)
AddInsuranceScreen.navigationOptions = addingOptions('Insurance')
