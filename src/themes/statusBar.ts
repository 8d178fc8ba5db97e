/** Behind the phone's status bar, in both themes. */
export const DEFAULT_STATUS_BAR_BACKGROUND_COLOR = '#212633'
