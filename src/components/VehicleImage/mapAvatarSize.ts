/** In points. The map and its cards load vehicle pictures in this size. Smaller pictures elsewhere use the same
 * size, so that it is already loaded when the user selects the vehicle. */
export const MAP_AVATAR_SIZE = 60
