import {createSlice, type SliceReducer} from '../requests/createSlice'
import {SET} from './actions'

interface RememberedEmailState {
  /** The e-mail address of the last sign-in, to fill in the next one. */
  data: string
}

export const rememberedEmailReducer: SliceReducer<RememberedEmailState> = createSlice({
  initialState: {data: ''},
  sets: {[SET]: 'data'},
})
