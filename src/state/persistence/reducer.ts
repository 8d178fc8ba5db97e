import {createSlice} from '../requests/createSlice'
import {REHYDRATED} from './actions'

export const persistReducer = createSlice({
  initialState: {rehydrated: false},
  cases: {[REHYDRATED]: () => ({rehydrated: true})},
})
