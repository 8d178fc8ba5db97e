export type MapLibrary = Pick<typeof import('maplibre-gl'), 'Map'>

/** The library makes up a third of the application, so it is loaded with the first map. Call this earlier if a
 * map is about to be shown. The build removes everything but the map itself from it. */
export const loadMapLibrary = (): Promise<MapLibrary> => import('maplibre-gl')
