/** In points. The map and its cards fetch a vehicle's picture in this size. Where it is shown smaller before, it is
 * there at once when the user turns to the vehicle. */
export const MAP_AVATAR_SIZE = 60
