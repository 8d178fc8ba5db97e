/*
 * Holds the edit form for one vehicle and turns a submit into up to two requests: a patch for
 * changed details and a separate one for the odometer. The record becomes form values through
 * toValues, both at the start and when the record is followed later. On submit, toParts compares
 * the values with the form's initial ones and saveVehicle gets the resulting parts. Success calls
 * onSaved; failure gives the form back to the user.
 */
import {omit} from 'es-toolkit'
import {useState} from 'react'

import type {Edited} from '@/components/Form/EditedRecord'
import {useForm} from '@/components/Form/useForm'
import {useFollowedRecord} from '@/components/Form/useRecordForm'
import {showConditionalVehicleErrorAlert} from '@/components/VehicleErrorAlert/showConditionalVehicleErrorAlert'
import {toWholeDistance} from '@/state/preferredUnits/formFigures'
import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import {useRequest} from '@/state/requests/useRequest'
import {patchVehicle, putVehicleOdometer} from '@/state/vehicles/actions'
import type {Vehicle} from '@/state/vehicles/vehicle'

import {type Part, saveVehicle} from '../saveVehicle'
import {readDetails, toPatch, type VehicleDetails} from './vehicleDetails'

interface Values extends VehicleDetails {
  /** In the user's unit. */
  odometer: number | ''
}

/** The form for the details of a vehicle. */
export function useEditVehicleForm(edited: Edited<Vehicle>, onSaved: () => void) {
  const {id: vehicleId} = edited.record
  // Keeps the units of the first render. The odometer figure in the form is a bare number, so a
  // change of units during editing would give it another meaning when it is converted back.
  const [units] = useState(usePreferredUnits())
  const {run} = useRequest()

  const toValues = (vehicle: Vehicle): Values => {
    const {value} = vehicle.odometer
    return {
      ...readDetails(vehicle),
      odometer: value === undefined ? '' : toWholeDistance(value, units),
    }
  }

  /** The odometer is saved with a request of its own. */
  function toParts({odometer, ...details}: Values) {
    const parts: Part[] = []
    // The odometer is left out on both sides, because toPatch carries extra fields along and would
    // otherwise write an odometer instruction into the details patch.
    const instructions = toPatch(omit(form.initialValues, ['odometer']), details)
    if (instructions.length > 0) {
      const change = patchVehicle({vehicleId, instructions})
      // Each part hands over just its own values when it arrives, so one part can be kept even if
      // the other fails.
      parts.push({change, onArrive: () => form.keep(details)})
    }
    // An empty field is no reading, so nothing is sent.
    if (odometer !== '' && odometer !== form.initialValues.odometer) {
      const change = putVehicleOdometer({vehicleId, value: units.fromPreferredDistance(odometer)})
      parts.push({change, onArrive: () => form.keep({odometer})})
    }
    return parts
  }

  const form = useForm<Values>({
    initialValues: toValues(edited.record),
    fields: {
      nickName: {trim: 'whenLeft'},
      licensePlate: {trim: 'whenLeft'},
      make: {trim: 'whenLeft'},
      model: {trim: 'whenLeft'},
      bodyType: {trim: 'whenLeft'},
      standardEngine: {trim: 'whenLeft'},
    },
    onSubmit: values =>
      run(async request => {
        const failed = await saveVehicle(request, vehicleId, toParts(values))
        // Only the failure path calls finishSubmitting; after a success the form is left to
        // whatever onSaved does.
        if (!failed) {
          onSaved()
          return
        }
        form.finishSubmitting()
        // The alert is skipped if leaveIfGone returns true for the error, and for failures of a
        // kind other than 'error'.
        if (failed.kind === 'error' && !edited.leaveIfGone(failed.error)) {
          const message = 'Unable to update this vehicle, please try again.'
          showConditionalVehicleErrorAlert({responseError: failed.error, message})
        }
      }),
  })
  useFollowedRecord(form, edited.record, toValues)
  return {form, units}
}
