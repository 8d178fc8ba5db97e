import {success} from '../requests/actions'
import type {LostAnswerCheck} from '../requests/lostAnswer'
import type {RootState} from '../rootReducer'
import {TRY_SIGN_IN, tryPassword} from './actions'

/** For a change of the password: it is made if the new one opens the account. */
export const checkBySignIn = (
  password: string,
  findEmail: (state: RootState) => string | undefined,
): LostAnswerCheck<string> => ({
  read: state => tryPassword({email: findEmail(state) ?? '', password}),
  find: ({reading: {type}}) => (type === success(TRY_SIGN_IN) ? password : null),
})
