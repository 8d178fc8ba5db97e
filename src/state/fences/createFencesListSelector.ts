import {createSelector} from 'reselect'

import type {RootState} from '../rootReducer'
import type {FencesState} from './createFenceSlice'
import type {Fence} from './fence'

const noFences: never[] = []

/** The fences of a vehicle in the order of the service. */
export const createFencesListSelector = <Kept extends Fence>(
  selectSlice: (state: RootState) => FencesState<Kept>,
) =>
  createSelector(
    [(state: RootState, {vehicleId}: {vehicleId: string}) => selectSlice(state).data?.[vehicleId]],
    (fences): readonly Kept[] => (fences ? Object.values(fences) : noFences),
  )
