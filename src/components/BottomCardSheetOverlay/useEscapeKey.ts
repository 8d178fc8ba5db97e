/** Phones have none. */
export const useEscapeKey = (_onPress: () => void) => {}
