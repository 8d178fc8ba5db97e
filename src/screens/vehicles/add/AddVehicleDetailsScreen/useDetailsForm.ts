import {isEqual} from 'es-toolkit'
import {useRef, useState} from 'react'

import {useForm} from '@/components/Form/useForm'
import {now} from '@/platform/clock/clock'
import {showAlert} from '@/platform/dialogs/dialogs'
import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import {PATCH_VEHICLE, patchVehicle, updateVehicleImage} from '@/state/vehicles/actions'

import {useVehicleSave} from '../../useVehicleSave'
import {noDetails, toInstructions, type VehicleDetails} from './toInstructions'

interface Entered {
  details: VehicleDetails
  photo: string | null
}

interface DetailsFormOptions {
  vehicleId: string
  /** Saved with the details. */
  photo: string | null
  onSaved: () => void
}

/** What the user tells of a new vehicle. What the service has already is not sent again when the rest has failed. */
export function useDetailsForm({onSaved, photo, vehicleId}: DetailsFormOptions) {
  const [units] = useState(usePreferredUnits())
  const sent = useRef<Entered>({details: noDetails, photo: null})
  const arrived = useRef<Entered>({details: noDetails, photo: null})
  const save = useVehicleSave(vehicleId, {
    onArrive({type}) {
      const part = type === PATCH_VEHICLE ? 'details' : 'photo'
      arrived.current = {...arrived.current, [part]: sent.current[part]}
    },
    onSuccess() {
      onSaved()
      form.finishSubmitting()
    },
    onError() {
      form.finishSubmitting()
      showAlert('Sorry', 'Unable to update vehicle information. Please try again.')
    },
  })
  const form = useForm({
    initialValues: noDetails,
    fields: {
      nickName: {next: 'licensePlate'},
      licensePlate: {next: 'odometer'},
      odometer: {submits: true},
    },
    onSubmit(details) {
      const {details: known, photo: knownPhoto} = arrived.current
      const reading = {toMiles: units.fromPreferredDistance, time: new Date(now())}
      sent.current = {details, photo}
      save(
        isEqual(details, known)
          ? null
          : patchVehicle({vehicleId, instructions: toInstructions(details, known, reading)}),
        photo === null || photo === knownPhoto
          ? null
          : updateVehicleImage({vehicleId, image: photo}),
      )
    },
  })
  return {form, units}
}
