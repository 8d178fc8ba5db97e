/** The browser's map glides a thousand markers as easily as one. */
export const RESTING_GLIDE = 250
