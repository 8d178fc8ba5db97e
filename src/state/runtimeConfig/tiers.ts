import {buildConfig} from '@/platform/buildConfig/buildConfig'

export const TIERS = {dev: 'dev', qa: 'qa', prd: 'prd'} as const
export type Tier = keyof typeof TIERS

export const PRODUCTION_APP_IDENTIFIER = 'com.pennacove.quorvel'

/** Whether this is the published application and not a test build. */
export const isProductionApp = () => buildConfig.APP_IDENTIFIER === PRODUCTION_APP_IDENTIFIER
