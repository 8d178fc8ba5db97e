import Animated from 'react-native-reanimated'

/** Phones load the package from other files than a browser does: a list out of a single one would know no handler of
 * the others. */
export const AnimatedFlatList = Animated.FlatList
