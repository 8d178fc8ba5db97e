import {StyleSheet, View} from 'react-native'

import type {SheetFrameProps} from './SheetFrame.types'

/** The area over which a sheet moves. */
export const SheetFrame = ({children}: SheetFrameProps) => (
  <View style={[StyleSheet.absoluteFill, {pointerEvents: 'box-none'}]}>{children}</View>
)
