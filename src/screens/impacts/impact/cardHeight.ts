/** In points. */
export const CARD_HEIGHT = 335
