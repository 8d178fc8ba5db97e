/** For a box that shows a part of its content and moves it itself. */
export const clipped = {overflow: 'hidden'} as const
