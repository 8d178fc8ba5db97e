// Here one rule for all presses stands before them: see `blindPresses`.
export {Pressable} from 'react-native'
