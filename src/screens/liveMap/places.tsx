/** Where the live map will hold what is not built yet. Each of these gives way to the real one. */
const Nothing = () => null

// In the sheet of trips.
/** Floats above the sheet's surface. With it, the list has to fade out as the sheet comes down to it. */
export const TripDetailBanner = Nothing
