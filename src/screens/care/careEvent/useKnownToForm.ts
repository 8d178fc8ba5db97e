import {useStore} from 'react-redux'

import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import type {RootState} from '@/state/rootReducer'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

/** What a form about a care event begins with. Later changes do not reach an open form. */
export function useKnownToForm({
  vehicleId,
  careEventId = '',
}: {
  vehicleId: string
  careEventId?: string
}) {
  const units = usePreferredUnits()
  const state = useStore<RootState>().getState()
  return {
    units,
    event: state.careEvents.data?.[careEventId],
    odometer: getVehicleByVehicleId(state, {vehicleId})?.odometer.value,
  }
}
