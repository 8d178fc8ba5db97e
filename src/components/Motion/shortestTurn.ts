/** The shortest turn from one direction to another in degrees, negative to the left. */
export const shortestTurn = (from: number, to: number) => ((((to - from) % 360) + 540) % 360) - 180
