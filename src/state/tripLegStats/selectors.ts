import type {RootState} from '../rootReducer'

export const selectTripLegStatsFilters = (state: RootState) => state.tripLegStats.filters
