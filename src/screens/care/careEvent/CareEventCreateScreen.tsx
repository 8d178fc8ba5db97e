import {useClose} from '@/navigation/commands/useClose'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'

import {CareEventForm, careEventFormOptions} from './CareEventForm'

export const CareEventCreateScreen: NavigationComponent = () => (
  <CareEventForm
    vehicleId={useGlobalNavigationProps('CareEventCreateScreen', 'vehicleId')}
    onDone={useClose('modal')}
  />
)
CareEventCreateScreen.navigationOptions = careEventFormOptions
