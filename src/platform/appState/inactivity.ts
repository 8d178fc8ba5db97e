/** A user who was away for longer than this, in milliseconds, comes back to a fresh view and not to where he
 * was. */
export const APP_INACTIVE_TIME_THRESHOLD = 40_000
