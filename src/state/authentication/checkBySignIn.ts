import type {LostAnswerCheck} from '../requests/lostAnswer'
import type {RootState} from '../rootReducer'
import {tryPassword} from './actions'

/** Checks whether a password was changed after the answer was lost: if so, the new one can sign in. */
export const checkBySignIn = (
  password: string,
  findEmail: (state: RootState) => string | undefined,
): LostAnswerCheck<string> => ({
  read: state => tryPassword({email: findEmail(state) ?? '', password}),
  find: ({reading}) => (reading ? password : null),
  isRefusedTwice: true,
})
