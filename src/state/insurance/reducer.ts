import {success} from '../requests/actions'
import {on} from '../requests/cases'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {
  deleteInsurance,
  fetchCompanies,
  type InsuranceCompany,
  removeCustomCompany,
  setCustomCompany,
  upsertInsurance,
} from './actions'

/** Only the companies: the insurance itself is stored in the vehicle. */
interface InsuranceState extends RequestState<readonly InsuranceCompany[]> {
  /** Company names that the user has typed, in that order. */
  customCompanies: readonly string[]
}

export const insuranceReducer: SliceReducer<InsuranceState> = createSlice({
  initialState: {data: null, customCompanies: [], ...noRequests},
  requests: [fetchCompanies, upsertInsurance, deleteInsurance],
  cases: [
    on(success(fetchCompanies), (state, {data}) => ({...state, data})),
    on(setCustomCompany, (state, name) => ({
      ...state,
      customCompanies: [...state.customCompanies, name],
    })),
    on(removeCustomCompany, (state, name) => ({
      ...state,
      customCompanies: state.customCompanies.filter(company => company !== name),
    })),
  ],
})
