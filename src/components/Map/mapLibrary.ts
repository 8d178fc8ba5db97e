/** A phone's map is installed with the application. */
export const loadMapLibrary = async () => {}
