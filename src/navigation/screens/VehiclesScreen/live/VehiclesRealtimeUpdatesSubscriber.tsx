/**
 * Renders nothing and takes no props, so mounting it changes nothing.
 */
export const VehiclesRealtimeUpdatesSubscriber = () => null
