import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'

interface BesideProps {
  side: 'left' | 'right' | 'below'
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** Places something outside its parent, at one of its edges, without taking room there. Phones count a position in
 * per cent from the room that the parent could have filled, so it has to be that of a view as large as the parent. */
export const Beside = ({children, side, style}: BesideProps) => (
  <View style={styles.parent}>
    <View style={[styles.child, styles[side], style]}>{children}</View>
  </View>
)

const styles = StyleSheet.create({
  parent: {...StyleSheet.absoluteFill, pointerEvents: 'box-none'},
  child: {position: 'absolute', pointerEvents: 'box-none'},
  left: {right: '100%'},
  right: {left: '100%'},
  below: {top: '100%'},
})
