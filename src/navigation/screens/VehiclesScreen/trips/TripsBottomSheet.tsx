/**
 * Renders nothing and takes no props; no sheet appears through it.
 */
export const TripsBottomSheet = () => null
