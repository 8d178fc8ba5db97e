/** The degrees from one direction to another, less than none when the way is shorter to the left. */
export const shortestTurn = (from: number, to: number) => ((((to - from) % 360) + 540) % 360) - 180
