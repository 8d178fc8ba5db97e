/** The selected vehicle is drawn above all others, and below the phone's position. */
export const ACTIVE_VEHICLE_MARKER_ZINDEX = 1_000_000
