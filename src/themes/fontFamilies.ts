/** The two font families of all text. `loadFonts` loads them. */
export const fonts = {
  helveticaNowRegular: 'HelveticaNowText-Regular',
  helveticaNowBold: 'HelveticaNowText-Bold',
} as const
