import {AUTHENTICATE} from '../authentication/actions'
import {success} from '../requests/actions'
import {createSlice} from '../requests/createSlice'

export interface HasLoggedInState {
  /** Whether anybody has ever signed in on this phone. */
  data: boolean
}

export const hasLoggedInReducer = createSlice<HasLoggedInState>({
  initialState: {data: false},
  cases: {[success(AUTHENTICATE)]: () => ({data: true})},
})
