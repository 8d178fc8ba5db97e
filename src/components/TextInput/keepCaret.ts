/** A phone leaves the caret in its place by itself. */
export const keepCaret = (_change: {target: unknown; nativeEvent: unknown}) => {}
