import type {BrowserHistory} from './browserHistory.types'

/** A phone has no browser history: every start begins at home. */
export const browserHistory: BrowserHistory = {
  readStoredPlace: () => null,
  setPlace() {},
  onReturn() {},
  forget() {},
}
