import {createFenceSlice, type FencesState} from '../fences/createFenceSlice'
import type {Curfew} from '../fences/fence'
import type {SliceReducer} from '../requests/createSlice'
import {curfewActions} from './actions'

export const curfewsReducer: SliceReducer<FencesState<Curfew>> = createFenceSlice(curfewActions)
