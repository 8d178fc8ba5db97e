import {useState} from 'react'
import {useStore} from 'react-redux'

import type {CareEventRecord} from '@/state/careEvents/actions'
import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import type {RootState} from '@/state/rootReducer'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import type {KnownToForm} from './careEventValues'

/** What a form about a care event begins with. Later changes do not reach an open form: other units would give the
 * distances in it another meaning. */
export function useKnownToForm(vehicleId: string, event?: CareEventRecord): KnownToForm {
  const units = usePreferredUnits()
  const store = useStore<RootState>()
  const [known] = useState(() => {
    const vehicle = getVehicleByVehicleId(store.getState(), {vehicleId})
    return {units, event, odometer: vehicle?.odometer.value}
  })
  return known
}
