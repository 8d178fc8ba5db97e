import {Easing} from 'react-native-reanimated'

/** The easing of most timed animations: fades, slides and changes of size. */
export const defaultEase = Easing.bezierFn(0.25, 0.1, 0.25, 1)
export const easeOut = Easing.bezierFn(0, 0, 0.58, 1)
export const easeInOut = Easing.bezierFn(0.42, 0, 0.58, 1)
