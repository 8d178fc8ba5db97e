import {selectIsSignedIn} from '../authorization/selectors'
import type {RootState} from '../rootReducer'

/** Messages for a former user may still reach the phone, so the token has to be deleted. */
export const selectIsSpent = ({pushNotificationToken}: RootState) => pushNotificationToken.isSpent

/** Whether somebody is signed in, and push messages to this phone are for him only. */
export const selectIsPhoneOfUser = (state: RootState) =>
  selectIsSignedIn(state) && !selectIsSpent(state)
