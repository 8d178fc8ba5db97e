import {useClose} from '@/navigation/commands/useClose'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'

import {addingOptions} from '../records/topBars'
import {InsuranceForm} from './InsuranceForm'

export const AddInsuranceScreen: NavigationComponent = () => (
  <InsuranceForm
    vehicleId={useGlobalNavigationProps('AddInsuranceScreen', 'vehicleId')}
    onDone={useClose('modal')}
  />
)
AddInsuranceScreen.navigationOptions = addingOptions('Insurance')
