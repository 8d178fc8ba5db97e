/** In points: the `hitSlop` with which a line of text is high enough for a finger. */
export const LINE_MARGIN = 13
