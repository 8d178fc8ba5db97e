// In the browser, `ignoreSecondTaps` does this for everything that can be clicked.
export {Pressable} from 'react-native'
