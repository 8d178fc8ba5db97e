import {omit} from 'es-toolkit'
import {useRef, useState} from 'react'

import {useForm} from '@/components/Form/useForm'
import {showConditionalVehicleErrorAlert} from '@/components/VehicleErrorAlert/showConditionalVehicleErrorAlert'
import {toWholeDistance} from '@/state/preferredUnits/formFigures'
import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import type {RequestErrorPayload} from '@/state/requests/actions'
import {whenRefused} from '@/state/requests/change'
import {PATCH_VEHICLE, patchVehicle, putVehicleOdometer} from '@/state/vehicles/actions'
import type {Vehicle} from '@/state/vehicles/vehicle'

import {useVehicleSave} from '../useVehicleSave'
import {readDetails, toInstructions, type VehicleDetails} from './vehicleDetails'

interface Values extends VehicleDetails {
  /** In the unit in which the user reads it. */
  odometer: number | ''
}

/** What the user writes about a vehicle. The service takes the odometer apart from the rest. */
export function useDetailsForm(vehicle: Vehicle, onSaved: () => void) {
  const {id: vehicleId, odometer} = vehicle
  const [units] = useState(usePreferredUnits())
  const sent = useRef<Values>(undefined)
  const save = useVehicleSave(vehicleId, {
    onArrive({type}) {
      const {odometer, ...details} = sent.current!
      form.keep(type === PATCH_VEHICLE ? details : {odometer})
    },
    onSuccess: onSaved,
    onError: () => form.finishSubmitting(),
  })
  const form = useForm<Values>({
    initialValues: {
      ...readDetails(vehicle),
      odometer: odometer.value === undefined ? '' : toWholeDistance(odometer.value, units),
    },
    fields: {
      nickName: {trim: 'whenLeft'},
      licensePlate: {trim: 'whenLeft'},
      make: {trim: 'whenLeft'},
      model: {trim: 'whenLeft'},
      bodyType: {trim: 'whenLeft'},
      standardEngine: {trim: 'whenLeft'},
    },
    onSubmit(values) {
      sent.current = values
      const {odometer, ...details} = values
      const instructions = toInstructions(omit(form.initialValues, ['odometer']), details)
      // An odometer always shows something: who has emptied the field tells nothing new.
      const isRead = odometer !== '' && odometer !== form.initialValues.odometer
      save(
        instructions.length > 0
          ? whenRefused(patchVehicle({vehicleId, instructions}), tellFailure)
          : null,
        isRead
          ? whenRefused(
              putVehicleOdometer({vehicleId, value: units.fromPreferredDistance(odometer)}),
              tellFailure,
            )
          : null,
      )
    },
  })
  return {form, units}
}

/** The user may have closed the form meanwhile. */
const tellFailure = (_: unknown, responseError: RequestErrorPayload) =>
  showConditionalVehicleErrorAlert({
    responseError,
    message: 'Unable to update this vehicle, please try again.',
  })
