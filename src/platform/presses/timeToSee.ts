/** In milliseconds: a press that follows another sooner was aimed before its result could be seen. */
export const TIME_TO_SEE = 500
