import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import {screen} from '@/navigation/rootLayout'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'

import {AddVehicleForm} from './AddVehicleForm'
import {AddVehiclePage} from './AddVehiclePage'
import {useNewVehicleOpener} from './useNewVehicleOpener'

/** Adds another vehicle to the account. */
export const AddVehicleScreen: NavigationComponent = () => {
  const componentId = useHostComponentId()
  const handOver = useNewVehicleOpener()
  return (
    <AddVehiclePage>
      <AddVehicleForm
        onSubmitSuccess={created => {
          if ('id' in created) handOver(created.id)
          else {
            void ForwardNavigation.push(
              componentId,
              screen('AddVehicleMakeModelYearScreen', created),
            )
          }
        }}
        onSubmitError={({response}) => {
          if (response?.status === 409) {
            showAlert('Vehicle Already Exists', 'The vehicle you are trying to add already exists.')
          } else showAlert('Sorry', 'Unable to create vehicle. Please try again.')
        }}
      />
    </AddVehiclePage>
  )
}
AddVehicleScreen.navigationOptions = {topBar: {title: {text: 'Add Vehicle'}}}
