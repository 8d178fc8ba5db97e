export const TIERS = {dev: 'dev', qa: 'qa', prd: 'prd'} as const
export type Tier = keyof typeof TIERS

export const PRODUCTION_APP_IDENTIFIER = 'com.pennacove.quorvel'
