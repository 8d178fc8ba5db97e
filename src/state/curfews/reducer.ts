import {createFenceSlice} from '../fences/createFenceSlice'
import type {Curfew} from '../fences/fence'
import {curfewActionTypes} from './actions'

export const curfewsReducer = createFenceSlice<Curfew>(curfewActionTypes)
