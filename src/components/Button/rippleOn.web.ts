/** Browsers have no ripple, and should not load a library for it before the first screen. */
export const rippleOn = (_surface: string): string | undefined => undefined
