/** The two faces of all text. Components may name the families directly; `loadFonts` fills them. */
export const fonts = {
  helveticaNowRegular: 'HelveticaNowText-Regular',
  helveticaNowBold: 'HelveticaNowText-Bold',
} as const
