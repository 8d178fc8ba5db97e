import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'

import {CareEventForm, careEventFormOptions, useCareEventCancelButton} from './CareEventForm'

export const CareEventCreateScreen: NavigationComponent = () => (
  <CareEventForm
    vehicleId={useGlobalNavigationProps('CareEventCreateScreen', 'vehicleId')}
    onDone={useCareEventCancelButton()}
  />
)
CareEventCreateScreen.navigationOptions = careEventFormOptions
