import {createPlainAction} from '../requests/actions'
import type {Tier} from './tiers'

export const SET_TIER = 'runtimeConfig/SET_TIER'
/** Switches a test build to other servers. */
export const setTier = createPlainAction<Tier>(SET_TIER)
