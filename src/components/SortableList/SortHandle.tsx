import {createContext, useContext} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {useDerivedValue} from 'react-native-reanimated'

import {AdjustableView} from '@/components/Slider/AdjustableView'
import {useTheme} from '@/themes/useTheme'

interface SortableRow {
  /** The position in the list, from 1. */
  place: number
  count: number
  move: (places: number) => void
}

export const SortableRowContext = createContext<SortableRow>({place: 1, count: 1, move() {}})

interface SortHandleProps {
  /** The name of the row for screen readers. */
  label: string
  style?: StyleProp<ViewStyle>
}

/** The handle that shows that a row can be moved. It also moves the row by arrow keys and screen readers. */
export function SortHandle({label, style}: SortHandleProps) {
  const theme = useTheme()
  const {place, count, move} = useContext(SortableRowContext)
  return (
    <AdjustableView
      label={`Place of ${label}`}
      range={[1, count]}
      value={useDerivedValue(() => place)}
      text={useDerivedValue(() => `${place} of ${count}`)}
      onStep={(across, up) => move(across - up)}
      style={[styles.area, style]}
    >
      {[0, 1, 2].map(bar => (
        <View key={bar} style={[styles.bar, {backgroundColor: theme['text/body-2']}]} />
      ))}
    </AdjustableView>
  )
}

const styles = StyleSheet.create({
  area: {alignItems: 'center', justifyContent: 'center', gap: 3, minWidth: 45, minHeight: 45},
  bar: {width: 25, height: 2},
})
