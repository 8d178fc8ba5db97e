import type {RootState} from '../rootReducer'

/** The current addresses of the servers. Read them when they are needed: a test build can switch them. */
export const selectAddresses = (state: RootState) => state.runtimeConfig.data
