import {showConditionalVehicleErrorAlert} from '@/components/VehicleErrorAlert/showConditionalVehicleErrorAlert'
import {whenRefused} from '@/state/requests/change'
import {updateVehicleImage} from '@/state/vehicles/actions'

/** The upload takes a while, so a failure is reported even if the user has left the vehicle's page. */
export const uploadPhoto = (photo: {vehicleId: string; image: string}) =>
  whenRefused(updateVehicleImage(photo), (_, responseError) => {
    const message = 'Unable to save image. Please try again.'
    showConditionalVehicleErrorAlert({responseError, message})
  })
