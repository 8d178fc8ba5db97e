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

/** What a vehicle is insured with stands in the vehicle itself. */
interface InsuranceState extends RequestState<readonly InsuranceCompany[]> {
  /** Names that the user has typed, in the order of typing. */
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
