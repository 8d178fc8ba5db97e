import {StyleSheet, View} from 'react-native'

import type {AboveModalsProps} from './AboveModals.types'

/** Lies over everything that the host shows. */
export const AboveModals = ({children}: AboveModalsProps) => (
  <View style={StyleSheet.absoluteFill} pointerEvents="box-none">
    {children}
  </View>
)
