/** A phone keeps the position of the caret by itself. */
export const keepCaret = (_change: {target: unknown; nativeEvent: unknown}) => {}
