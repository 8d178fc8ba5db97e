import {createSlice} from '../requests/createSlice'
import {SET} from './actions'

export interface RememberedEmailState {
  /** The address of the last sign-in: the next one starts with it. */
  data: string
}

export const rememberedEmailReducer = createSlice<RememberedEmailState>({
  initialState: {data: ''},
  sets: {[SET]: 'data'},
})
