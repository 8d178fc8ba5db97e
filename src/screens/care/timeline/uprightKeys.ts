/** Only browsers reverse the keys in an inverted list. */
export const uprightKeys = {}
