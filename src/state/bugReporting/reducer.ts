import {sets} from '../requests/cases'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import {setShakeToInvoke} from './actions'

interface BugReportingState {
  /** Shaking the phone opens the feedback sheet. */
  shakeToInvoke: boolean
}

export const bugReportingReducer: SliceReducer<BugReportingState> = createSlice({
  initialState: {shakeToInvoke: false},
  cases: [sets(setShakeToInvoke, 'shakeToInvoke')],
})

export const bugReportingMigrations = {
  // Shaking used to be on for everybody; now users switch it on themselves.
  0: (stored: object) => ({...stored, shakeToInvoke: false}),
}
