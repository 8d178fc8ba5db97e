/** In points: presses that are closer to each other, across and down, may be meant for the same place. */
export const REACH = 24
