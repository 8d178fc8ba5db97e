/** Nobody sees what appears, understands it and takes a press back in less, in milliseconds. */
export const TIME_TO_SEE = 500
