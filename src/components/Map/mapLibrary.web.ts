export type MapLibrary = Pick<typeof import('maplibre-gl'), 'Map'>

/** The library weighs a third of the application: it comes with the first map. Who knows that there will be
 * one can have it fetched before. The build leaves all but the map itself out of it. */
export const loadMapLibrary = (): Promise<MapLibrary> => import('maplibre-gl')
