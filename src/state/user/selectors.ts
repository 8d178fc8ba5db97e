import {orderBy} from 'es-toolkit'
import {createSelector} from 'reselect'

import type {RootState} from '../rootReducer'

export const selectUserAccount = (state: RootState) => state.user.data

export const selectTripLegTags = (state: RootState) => state.user.data?.tripLegTags

/** The newest first. */
export const getUserTripLegTagsArray = createSelector([selectTripLegTags], (tags = {}) =>
  orderBy(Object.values(tags), ['createdDate'], ['desc']),
)
