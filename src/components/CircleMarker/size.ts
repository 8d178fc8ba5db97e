// In points.
export const CIRCLE_MARKER_DEFAULT_SIZE = 22
export const CIRCLE_MARKER_BORDER_WIDTH = 2
