/** Content that is only hidden, the browser would scroll: to what its search has found, or what gets the focus. React
 * Native's types do not know the value. */
export const clipped = {overflow: 'clip' as string as 'hidden'}
