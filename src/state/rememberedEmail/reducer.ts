import {sets} from '../requests/cases'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import {setRememberedEmail} from './actions'

interface RememberedEmailState {
  /** The e-mail address of the last sign-in, to fill in the next one. */
  data: string
}

export const rememberedEmailReducer: SliceReducer<RememberedEmailState> = createSlice({
  initialState: {data: ''},
  cases: [sets(setRememberedEmail, 'data')],
})
