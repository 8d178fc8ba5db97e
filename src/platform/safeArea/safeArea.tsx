import {useContext} from 'react'

import {WindowInsetsContext} from './WindowInsetsProvider'

export {SafeAreaProvider} from 'react-native-safe-area-context'

/** The edges of the window that the phone covers itself. They change when it is turned, folded or split. */
export const useWindowInsets = () => useContext(WindowInsetsContext)
