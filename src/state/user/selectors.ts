import type {RootState} from '../rootReducer'

export const selectUserAccount = (state: RootState) => state.user.data

export const selectTripLegTags = (state: RootState) => state.user.data?.tripLegTags
