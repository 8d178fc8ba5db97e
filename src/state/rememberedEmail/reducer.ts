import {createSlice, type SliceReducer} from '../requests/createSlice'
import {SET} from './actions'

interface RememberedEmailState {
  /** The address of the last sign-in: the next one starts with it. */
  data: string
}

export const rememberedEmailReducer: SliceReducer<RememberedEmailState> = createSlice({
  initialState: {data: ''},
  sets: {[SET]: 'data'},
})
