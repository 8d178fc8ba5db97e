import type Animated from 'react-native-reanimated'
// @ts-expect-error The package declares no types for its single files.
import {ReanimatedFlatList} from 'react-native-reanimated/lib/module/component/FlatList'

/** The list of `Animated`, which the browser build leaves out of it: only screens that come later have lists. */
export const AnimatedFlatList = ReanimatedFlatList as typeof Animated.FlatList
