import {sets} from '../requests/cases'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import {
  IMEI_ENTRY_METHODS,
  type ImeiEntryMethod,
  setImeiEntryMethod,
  setPartialImeiMatch,
} from './actions'

/** How the user entered the number of a device, which the service wants to know. */
interface ImeiEntryState {
  imeiEntryMethod: ImeiEntryMethod
  /** Whether the user typed only the last digits. */
  partialImeiMatch: boolean
}

export const imeiEntryReducer: SliceReducer<ImeiEntryState> = createSlice({
  initialState: {imeiEntryMethod: IMEI_ENTRY_METHODS.KEYED_IN, partialImeiMatch: false},
  cases: [
    sets(setImeiEntryMethod, 'imeiEntryMethod'),
    sets(setPartialImeiMatch, 'partialImeiMatch'),
  ],
})
