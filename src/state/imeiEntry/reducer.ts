import {createSlice, type SliceReducer} from '../requests/createSlice'
import {
  IMEI_ENTRY_METHODS,
  type ImeiEntryMethod,
  SET_IMEI_ENTRY_METHOD,
  SET_PARTIAL_IMEI_MATCH,
} from './actions'

/** How the user entered the number of a device, which the service wants to know. */
interface ImeiEntryState {
  imeiEntryMethod: ImeiEntryMethod
  /** Whether the user typed only the last digits. */
  partialImeiMatch: boolean
}

export const imeiEntryReducer: SliceReducer<ImeiEntryState> = createSlice({
  initialState: {imeiEntryMethod: IMEI_ENTRY_METHODS.KEYED_IN, partialImeiMatch: false},
  sets: {
    [SET_IMEI_ENTRY_METHOD]: 'imeiEntryMethod',
    [SET_PARTIAL_IMEI_MATCH]: 'partialImeiMatch',
  },
})
