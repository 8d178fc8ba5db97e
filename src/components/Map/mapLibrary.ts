/** A phone has its map with the application. */
export const loadMapLibrary = async () => {}
