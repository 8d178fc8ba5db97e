import {success} from '../requests/actions'
import type {Search} from '../requests/search'
import type {RootState} from '../rootReducer'
import {TRY_SIGN_IN, tryPassword} from './actions'

/** For a change of the password: it is made if the new one opens the account. */
export const provenBySignIn = (
  password: string,
  findEmail: (state: RootState) => string | undefined,
): Search<string> => ({
  read: state => tryPassword({email: findEmail(state) ?? '', password}),
  find: ({reading: {type}}) => (type === success(TRY_SIGN_IN) ? password : null),
})
