import {useContext} from 'react'

import {isIOS} from '../device/operatingSystem'
import {WindowInsetsContext} from './WindowInsetsProvider'

export {SafeAreaProvider} from 'react-native-safe-area-context'

/** The edges of the window that the phone covers itself. They change when it is turned, folded or split. */
export const useWindowInsets = () => useContext(WindowInsetsContext)

/** Android's own buttons stand in a bar of their own, above which all pages end. On iPhones pages reach to the edge. */
export function useNavigationBarHeight(): number {
  const {bottom} = useWindowInsets()
  return isIOS() ? 0 : bottom
}
