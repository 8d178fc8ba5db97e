/**
 * Renders nothing and takes no props, so no marker comes from here.
 */
export const VehiclesMapMarkers = () => null
