import {createSelector} from 'reselect'

import type {RootState} from '../rootReducer'
import {bannerRoute} from './bannerRoute'

/** The banners that lead somewhere: the vehicle of an impact may have left the account. */
const selectUseful = createSelector(
  [({banners}: RootState) => banners.data, ({vehicles}: RootState) => vehicles.sortedVehicleIds],
  (banners, vehicleIds) =>
    Object.values(banners ?? {}).filter(banner => {
      const route = bannerRoute(banner)
      const vehicleId = route?.props.vehicleId
      return route && (!vehicleId || !vehicleIds || vehicleIds.includes(vehicleId))
    }),
)

const selectFiltered = ({banners}: RootState) => banners.filtered

/** The id of the newest banner that is to be shown over the screens. */
export const selectBannerToShow = createSelector(
  [selectUseful, selectFiltered],
  (banners, filtered) => banners.find(({_id}) => _id in filtered)?._id,
)

/** The ids of snoozed banners. */
export const getPersistedBanners = createSelector(
  [selectUseful, selectFiltered],
  (banners, filtered): readonly string[] =>
    banners.flatMap(({_id, viewed}) => (viewed || _id in filtered ? [] : [_id])),
)

export const determineHasPersistedBanner = (state: RootState) =>
  getPersistedBanners(state).length > 0
