import {authenticateViaLocalUserLogin} from '../authentication/actions'
import {success} from '../requests/actions'
import {on} from '../requests/cases'
import {createSlice, type SliceReducer} from '../requests/createSlice'

interface HasLoggedInState {
  /** Whether anybody has ever signed in on this phone. */
  data: boolean
}

export const hasLoggedInReducer: SliceReducer<HasLoggedInState> = createSlice({
  initialState: {data: false},
  cases: [on(success(authenticateViaLocalUserLogin), () => ({data: true}))],
})
