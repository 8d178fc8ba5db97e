import {createPlainAction} from '../requests/actions'

export const TOGGLE_STATES = {collapsed: 0, expanded: 1} as const
export type ToggleState = (typeof TOGGLE_STATES)[keyof typeof TOGGLE_STATES]

export const SET_TRIP_DETAIL_BANNER_TOGGLE_STATE =
  'tripDetailBannerToggleState/SET_TRIP_DETAIL_BANNER_TOGGLE_STATE'
export const setTripDetailBannerToggleState = createPlainAction<ToggleState>(
  SET_TRIP_DETAIL_BANNER_TOGGLE_STATE,
)
