/** The notification sources that each tab of the alerts screen shows. */
export const ALERTS_SCREEN_TAB_SOURCES = {
  drive: ['drive', 'geo'],
  care: ['care'],
  vehicle: ['vehicle', 'telematic', 'gateway', 'weather'],
  all: ['drive', 'geo', 'care', 'vehicle', 'telematic', 'gateway', 'weather'],
} as const

export type AlertSource = (typeof ALERTS_SCREEN_TAB_SOURCES)['all'][number]

/** Pinned notifications leave the tab of their source. */
export type AlertsTab = 'drive' | 'vehicle' | 'care' | 'pinned'
