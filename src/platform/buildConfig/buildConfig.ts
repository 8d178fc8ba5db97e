import type {BuildConfig} from './buildConfig.types'
import {configuredValues} from './configuredValues'

const configured = configuredValues()

export const buildConfig: BuildConfig = {
  ...configured,
  // The place search of the service that also draws the phones' maps.
  PLACE_SEARCH_URL: configured.PLACE_SEARCH_URL || 'https://places.googleapis.com/v1',
}
