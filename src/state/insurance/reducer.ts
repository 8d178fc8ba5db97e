import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {
  DELETE_INSURANCE,
  FETCH_COMPANIES,
  type InsuranceCompany,
  REMOVE_CUSTOM_COMPANY,
  SET_CUSTOM_COMPANY,
  UPSERT_INSURANCE,
} from './actions'

/** Only the companies: the insurance itself is stored in the vehicle. */
interface InsuranceState extends RequestState<readonly InsuranceCompany[]> {
  /** Company names that the user has typed, in that order. */
  customCompanies: readonly string[]
}

export const insuranceReducer: SliceReducer<InsuranceState> = createSlice({
  initialState: {data: null, customCompanies: [], ...noRequests},
  requests: [UPSERT_INSURANCE, DELETE_INSURANCE],
  fetches: {[FETCH_COMPANIES]: 'asItIs'},
  cases: {
    [SET_CUSTOM_COMPANY]: (state, name: string) => ({
      ...state,
      customCompanies: [...state.customCompanies, name],
    }),
    [REMOVE_CUSTOM_COMPANY]: (state, name: string) => ({
      ...state,
      customCompanies: state.customCompanies.filter(company => company !== name),
    }),
  },
})
