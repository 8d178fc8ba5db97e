import {keyBy, omit} from 'es-toolkit'

import {LOGGED_OUT} from '../authentication/actions'
import {keepIfEqual} from '../keepIfEqual'
import type {ResponsePayload, StatusAction} from '../requests/actions'
import {success} from '../requests/actions'
import {changeEach} from '../requests/change'
import {createSlice, noRequests, type RequestState} from '../requests/createSlice'
import {forgetVehicles, whenVehiclesLeave} from '../vehicles/removal'
import type {FenceActionTypes} from './createFenceActions'
import type {Draft, Fence} from './fence'

type Fences<Kept> = Readonly<Record<string, Kept>>

export interface FencesState<Kept extends Fence>
  extends RequestState<Record<string, Fences<Kept>>> {
  /** The fence that is being edited. */
  draft: Draft<Kept> | null
}

/** Creates a slice for one type of fence: by vehicle, then by id, in the order of the service. */
export function createFenceSlice<Kept extends Fence>(types: FenceActionTypes) {
  type State = FencesState<Kept>

  const change = (
    state: State,
    vehicleId: string,
    changeFences: (fences: Fences<Kept>) => Fences<Kept>,
  ): State => ({
    ...state,
    data: {...state.data, [vehicleId]: changeFences(state.data?.[vehicleId] ?? {})},
  })
  const replace = (state: State, fence: Kept) =>
    change(state, fence.vehicleId, fences =>
      fence._id in fences ? {...fences, [fence._id]: fence} : fences,
    )

  return createSlice<State>({
    initialState: {data: null, draft: null, ...noRequests},
    requests: [types.fetch, types.create, types.update, types.remove],
    sets: {[types.setDraft]: 'draft'},
    cases: {
      [types.editDraft]: (state, changes: Partial<Draft<Kept>>) =>
        state.draft ? {...state, draft: {...state.draft, ...changes}} : state,
      [success(types.fetch)]: (
        state,
        {data}: ResponsePayload<Kept[]>,
        {meta}: StatusAction<unknown, {vehicleId: string}>,
      ) =>
        change(state, meta!.vehicleId, fences =>
          keepIfEqual(
            fences,
            keyBy(data, ({_id}) => _id),
          ),
        ),
      [types.update]: changeEach(replace),
      [success(types.update)]: (state, {data}: ResponsePayload<Kept>) => replace(state, data),
      [success(types.remove)]: changeEach(
        (state: State, {fenceId, vehicleId}: {fenceId: string; vehicleId: string}) =>
          change(state, vehicleId, fences => omit(fences, [fenceId])),
      ),
      ...whenVehiclesLeave(forgetVehicles<State>('data')),
    },
    resetOn: LOGGED_OUT,
  })
}
