/** The library weighs half as much as the application: it comes with the first map. Who knows that there will
 * be one can have it fetched before. */
export const loadMapLibrary = () => import('maplibre-gl')
