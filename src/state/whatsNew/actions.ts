import {createPlainAction} from '../requests/actions'

export const FEATURE_KEYS = {'5-second': '5-second', weather: 'weather'} as const
export type FeatureKey = keyof typeof FEATURE_KEYS

export const SET_HAS_SEEN_FEATURE = 'whatsNew/SET_HAS_SEEN_FEATURE'
export const setHasSeenFeature = createPlainAction<FeatureKey>(SET_HAS_SEEN_FEATURE)
