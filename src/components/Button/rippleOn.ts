import {TinyColor} from '@ctrl/tinycolor'

/** The colour of Android's ripple on a surface. */
export const rippleOn = (surface: string): string | undefined =>
  new TinyColor(surface).darken(30).toHex8String()
