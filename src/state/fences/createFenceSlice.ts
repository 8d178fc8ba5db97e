import {keyBy, omit} from 'es-toolkit'

import {LOGGED_OUT} from '../authentication/actions'
import {keepIfEqual} from '../keepIfEqual'
import {success} from '../requests/actions'
import {on, onEach} from '../requests/cases'
import {createSlice, noRequests, type RequestState} from '../requests/createSlice'
import {forgetVehicles, whenVehiclesLeave} from '../vehicles/removal'
import type {FenceActions} from './createFenceActions'
import type {Draft, Fence} from './fence'

type Fences<Kept> = Readonly<Record<string, Kept>>

export interface FencesState<Kept extends Fence>
  extends RequestState<Record<string, Fences<Kept>>> {
  /** The fence that is being edited. */
  draft: Draft<Kept> | null
}

/** Creates a slice for one type of fence: by vehicle, then by id, in the order of the service. */
export function createFenceSlice<Kept extends Fence>(actions: FenceActions<Kept>) {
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
    requests: [actions.fetch, actions.create, actions.update, actions.remove],
    cases: [
      on(actions.setDraft, (state, draft) => ({...state, draft})),
      on(actions.editDraft, (state, changes) =>
        state.draft ? {...state, draft: {...state.draft, ...changes}} : state,
      ),
      on(success(actions.fetch), (state, {data}, {meta: {vehicleId}}) =>
        change(state, vehicleId, fences =>
          keepIfEqual(
            fences,
            keyBy(data, ({_id}) => _id),
          ),
        ),
      ),
      onEach(actions.update, replace),
      on(success(actions.update), (state, {data}) => replace(state, data)),
      onEach(success(actions.remove), (state, {fenceId, vehicleId}) =>
        change(state, vehicleId, fences => omit(fences, [fenceId])),
      ),
      whenVehiclesLeave(forgetVehicles<State>('data')),
    ],
    resetOn: LOGGED_OUT,
  })
}
