import {useState} from 'react'
import {useStore} from 'react-redux'

import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import type {RootState} from '@/state/rootReducer'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import type {KnownToForm} from './careEventValues'

/** What a form about a care event knows besides that. Later changes do not reach an open form: other units would give
 * the distances in it another meaning. */
export function useKnownToForm(vehicleId: string): Omit<KnownToForm, 'event'> {
  const units = usePreferredUnits()
  const store = useStore<RootState>()
  const [known] = useState(() => {
    const vehicle = getVehicleByVehicleId(store.getState(), {vehicleId})
    return {units, odometer: vehicle?.odometer.value}
  })
  return known
}
