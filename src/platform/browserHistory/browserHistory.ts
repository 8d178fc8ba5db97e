import type {BrowserHistory} from './browserHistory.types'

/** A phone has no addresses, and begins at home. */
export const browserHistory: BrowserHistory = {
  readStoredPlace: () => null,
  setPlace() {},
  onReturn() {},
  forget() {},
}
