/** After so many milliseconds away the user comes back to something new, not to where he was. */
export const APP_INACTIVE_TIME_THRESHOLD = 40_000
