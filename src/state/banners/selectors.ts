import {createSelector} from 'reselect'

import type {RootState} from '../rootReducer'

/** The ids of snoozed banners. */
export const getPersistedBanners = createSelector(
  [(state: RootState) => state.banners.data, (state: RootState) => state.banners.filtered],
  (banners, filtered): readonly string[] =>
    Object.values(banners ?? {}).flatMap(({_id, viewed}) =>
      viewed || _id in filtered ? [] : [_id],
    ),
)

export const determineHasPersistedBanner = (state: RootState) =>
  getPersistedBanners(state).length > 0
