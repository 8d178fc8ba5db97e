import {StyleSheet} from 'react-native'

import {BorderlessButton, type PressableProps} from '@/components/Pressable/BorderlessButton'

interface BarEdgeButtonProps extends PressableProps {
  edge: 'left' | 'right'
}

/** An icon at an edge of the map's top bar. The bars of phones give no touches to what lies outside of a button, so it is as
 * large as a finger needs. */
export const BarEdgeButton = ({edge, ...props}: BarEdgeButtonProps) => (
  <BorderlessButton {...props} style={[styles.button, styles[edge]]} />
)

const styles = StyleSheet.create({
  button: {width: 40, height: 44, justifyContent: 'center'},
  left: {alignItems: 'flex-start'},
  right: {alignItems: 'flex-end'},
})
