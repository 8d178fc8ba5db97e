/** The corner radius of sheets and of the cards on them. */
export const BOTTOM_SHEET_BORDER_RADIUS = 16
