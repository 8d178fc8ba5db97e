import {mapValues} from 'es-toolkit'

import {buildConfig} from '@/platform/buildConfig/buildConfig'
import {Logger} from '@/platform/logger/Logger'

import {on} from '../requests/cases'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import {setTier} from './actions'
import {isProductionApp, TIERS, type Tier} from './tiers'

interface Addresses {
  /** Used for the service and its socket. */
  API_URL: string
  QUORVEL_WEB_URL: string
  MY_QUORVEL_URL: string
  APPLE_SIGNIN_REDIRECT_URI: string
}

export interface RuntimeConfigState {
  data: Addresses
  tier: Tier
}

const {API_URL, QUORVEL_WEB_URL, MY_QUORVEL_URL, APPLE_SIGNIN_REDIRECT_URI} = buildConfig

export const runtimeConfigReducer: SliceReducer<RuntimeConfigState> = createSlice({
  initialState: {
    data: {API_URL, QUORVEL_WEB_URL, MY_QUORVEL_URL, APPLE_SIGNIN_REDIRECT_URI},
    tier: isProductionApp() ? TIERS.prd : TIERS.dev,
  },
  cases: [
    on(setTier, (state, tier: string) => {
      if (!isTier(tier)) {
        Logger.error(new Error(`Requested tier not supported: ${tier}`))
        return state
      }
      return {data: mapValues(state.data, moveTo(tier, state.tier)), tier}
    }),
  ],
})

const isTier = (name: string): name is Tier => Object.hasOwn(TIERS, name)

/** The tier is a part of the host name, after a dot or a hyphen. */
const moveTo = (tier: Tier, previous: Tier) => (address: string) =>
  address.replaceAll(new RegExp(`([.-])${previous}\\.`, 'g'), `$1${tier}.`)
