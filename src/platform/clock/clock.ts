/** The time in milliseconds since 1970. What reads the time, reads it here. */
export const now = () => Date.now()
