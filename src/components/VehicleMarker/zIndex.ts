/** The vehicle that the user follows stands above all others, and below the phone's own position. */
export const ACTIVE_VEHICLE_MARKER_ZINDEX = 1_000_000
