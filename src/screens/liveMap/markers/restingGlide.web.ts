/** In milliseconds. The browser's map moves a thousand markers as easily as one. */
export const RESTING_GLIDE = 250
