/** Only browsers turn the keys over with the list. */
export const uprightKeys = {}
