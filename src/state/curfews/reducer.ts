import {createFenceSlice, type FencesState} from '../fences/createFenceSlice'
import type {Curfew} from '../fences/fence'
import type {SliceReducer} from '../requests/createSlice'
import {curfewActionTypes} from './actions'

export const curfewsReducer: SliceReducer<FencesState<Curfew>> = createFenceSlice(curfewActionTypes)
