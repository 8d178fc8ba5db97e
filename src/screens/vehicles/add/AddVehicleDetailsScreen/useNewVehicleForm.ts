import {isEqual, omit} from 'es-toolkit'
import {useState} from 'react'

import {useForm} from '@/components/Form/useForm'
import {useIsStillShown} from '@/navigation/host/hostedInstance'
import {now} from '@/platform/clock/clock'
import {showAlert} from '@/platform/dialogs/dialogs'
import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import {useRequest} from '@/state/requests/useRequest'
import {patchVehicle, updateVehicleImage} from '@/state/vehicles/actions'

import {type Part, saveVehicle} from '../../saveVehicle'
import {type NewVehicleDetails, noDetails, toPatch} from './toPatch'

interface Values extends NewVehicleDetails {
  /** A data address; null if the vehicle keeps its emblem. */
  photo: string | null
}

const nothing: Values = {...noDetails, photo: null}

/** The form for the details of a new vehicle. After a failure, only what was not saved is sent again. */
export function useNewVehicleForm(vehicleId: string, onSaved: () => void) {
  const [units] = useState(usePreferredUnits())
  const {run} = useRequest()
  const isStillShown = useIsStillShown()

  function toParts({photo, ...details}: Values) {
    const parts: Part[] = []
    const known = omit(form.initialValues, ['photo'])
    if (!isEqual(details, known)) {
      const reading = {toMiles: units.fromPreferredDistance, time: new Date(now())}
      const instructions = toPatch(details, known, reading)
      const change = patchVehicle({vehicleId, instructions})
      parts.push({change, onArrive: () => form.keep(details)})
    }
    if (photo !== null && photo !== form.initialValues.photo) {
      const change = updateVehicleImage({vehicleId, image: photo})
      parts.push({change, onArrive: () => form.keep({photo})})
    }
    return parts
  }

  const form = useForm({
    initialValues: nothing,
    fields: {
      nickName: {next: 'licensePlate'},
      licensePlate: {next: 'odometer'},
      odometer: {submits: true},
    },
    onSubmit: values =>
      run(async request => {
        const failed = await saveVehicle(request, vehicleId, toParts(values))
        if (!failed) {
          // A link that has waited for the save may have led elsewhere.
          if (isStillShown()) onSaved()
        } else if (failed.kind === 'error') {
          showAlert('Sorry', 'Unable to update vehicle information. Please try again.')
        }
        form.finishSubmitting()
      }),
  })
  return {form, units}
}
