import {useContext} from 'react'
import {StyleSheet, View, type ViewProps} from 'react-native'
import {SafeAreaInsetsContext} from 'react-native-safe-area-context'

import {developmentParameter} from '../device/operatingSystem'
import type {Insets} from './safeArea.types'

/** A browser window is free up to its edges. `safeArea=47,0,34,0` (top, right, bottom, left) covers
 * them as a phone does. */
const parseInsets = (asked: string | null): Insets => {
  const [top = 0, right = 0, bottom = 0, left = 0] = (asked ?? '')
    .split(',')
    .map(length => Math.max(0, Number.parseFloat(length)) || 0)
  return {top, right, bottom, left}
}

const insets = parseInsets(developmentParameter('safeArea'))

export const useWindowInsets = (): Insets => insets

/** A browser has none, also where it plays a phone. */
export const useNavigationBarHeight = () => 0

/** A phone measures the insets of this very view. In a browser the enclosing screen knows them. */
export function SafeAreaProvider({style, children, ...props}: ViewProps) {
  const covered = useContext(SafeAreaInsetsContext) ?? insets
  return (
    <View {...props} style={[styles.fill, style]}>
      <SafeAreaInsetsContext.Provider value={covered}>{children}</SafeAreaInsetsContext.Provider>
    </View>
  )
}

const styles = StyleSheet.create({fill: {flex: 1}})
