import type {RootState} from '../rootReducer'

/** The addresses in use: read them where they are needed, for a test build can change them. */
export const selectAddresses = (state: RootState) => state.runtimeConfig.data
