import {EditedRecord} from '@/components/Form/EditedRecord'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useTopBarTitle} from '@/components/TopBarButton/useTopBarTitle'
import {useClose} from '@/navigation/commands/useClose'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {fetchVehicle} from '@/state/vehicles/actions'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {DetailsForm} from './DetailsForm'

/** Edits the details of a vehicle. */
export const EditVehicleDetailsScreen: NavigationComponent = () => {
  const vehicleId = useGlobalNavigationProps('EditVehicleDetailsScreen', 'vehicleId')
  const vehicle = useSelector((state: RootState) => getVehicleByVehicleId(state, {vehicleId}))
  useTopBarTitle('Details', vehicle?.displayName)
  const close = useClose('modal')
  return (
    <EditedRecord
      name="vehicle"
      read={() => fetchVehicle({vehicleId})}
      select={state => getVehicleByVehicleId(state, {vehicleId})}
      close={close}
    >
      {edited => <DetailsForm vehicle={vehicle ?? edited.record} edited={edited} onSaved={close} />}
    </EditedRecord>
  )
}
EditVehicleDetailsScreen.navigationOptions = {
  topBar: {leftButtons: [cancelButton('vehicleDetailsCancelButton')]},
}
