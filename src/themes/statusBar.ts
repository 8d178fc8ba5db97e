/** What lies behind the clock and battery of the phone, in both themes. */
export const DEFAULT_STATUS_BAR_BACKGROUND_COLOR = '#212633'
