import {initialWindowMetrics} from 'react-native-safe-area-context'

import type {Insets} from './safeArea.types'

export {SafeAreaProvider} from 'react-native-safe-area-context'

const none: Insets = {top: 0, right: 0, bottom: 0, left: 0}

/** The edges of the window that the phone covers itself. */
export const windowInsets = (): Insets => initialWindowMetrics?.insets ?? none
