import {orderBy} from 'es-toolkit'
import {createSelector} from 'reselect'

import type {RootState} from '../rootReducer'
import {DELETE_ACCOUNT} from './actions'

export const selectUserAccount = (state: RootState) => state.user.data

export const selectIsAccountBeingDeleted = ({user}: RootState) =>
  user.loading.some(({type}) => type === DELETE_ACCOUNT)

export const selectTripLegTags = (state: RootState) => state.user.data?.tripLegTags

/** The newest first. */
export const getUserTripLegTagsArray = createSelector([selectTripLegTags], (tags = {}) =>
  orderBy(Object.values(tags), ['createdDate'], ['desc']),
)
