import {selectIsSignedIn} from '../authorization/selectors'
import type {RootState} from '../rootReducer'

/** What a former user is sent may still reach the phone: the token has to be given up. */
export const selectIsSpent = ({pushNotificationToken}: RootState) => pushNotificationToken.isSpent

/** Whether somebody uses the application, and push messages to this phone are meant for nobody else. */
export const selectIsPhoneOfUser = (state: RootState) =>
  selectIsSignedIn(state) && !selectIsSpent(state)
