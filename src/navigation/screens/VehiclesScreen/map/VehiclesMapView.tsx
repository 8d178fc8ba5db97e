/**
 * Renders nothing: whoever mounts it gets no map from it.
 */
export const VehiclesMapView = () => null
