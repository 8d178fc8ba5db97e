import {useState} from 'react'
import {useStore} from 'react-redux'

import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import type {RootState} from '@/state/rootReducer'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import type {FormBasis} from './careEventValues'

/** The units and odometer for a care event's form. They do not change while the form is open, since distances
 * in it would change their meaning. */
export function useFormBasis(vehicleId: string): Omit<FormBasis, 'event'> {
  const units = usePreferredUnits()
  const store = useStore<RootState>()
  const [known] = useState(() => {
    const vehicle = getVehicleByVehicleId(store.getState(), {vehicleId})
    return {units, odometer: vehicle?.odometer.value}
  })
  return known
}
