import {createContext, type KeyboardEvent, useContext} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'

import {useTheme} from '@/themes/useTheme'

interface SortableRow {
  /** From 1. */
  place: number
  count: number
  move: (places: number) => void
}

export const SortableRowContext = createContext<SortableRow>({place: 1, count: 1, move() {}})

interface SortHandleProps {
  /** What the row is about, for screen readers. */
  label: string
  style?: StyleProp<ViewStyle>
}

const places: Record<string, number> = {ArrowUp: -1, ArrowDown: 1, decrement: -1, increment: 1}

/** Shows that a row can be moved, and moves it with the arrow keys and by screen readers. */
export function SortHandle({label, style}: SortHandleProps) {
  const theme = useTheme()
  const {place, count, move} = useContext(SortableRowContext)
  const keys = {
    onKeyDown(event: KeyboardEvent) {
      const step = places[event.key]
      if (!step) return
      event.preventDefault()
      move(step)
    },
  }
  return (
    <View
      {...keys}
      accessible
      role="slider"
      tabIndex={0}
      aria-label={`Place of ${label}`}
      aria-valuemin={1}
      aria-valuemax={count}
      aria-valuenow={place}
      aria-valuetext={`${place} of ${count}`}
      accessibilityActions={[{name: 'increment'}, {name: 'decrement'}]}
      onAccessibilityAction={({nativeEvent}) => move(places[nativeEvent.actionName] ?? 0)}
      style={[styles.area, style]}
    >
      {[0, 1, 2].map(bar => (
        <View key={bar} style={[styles.bar, {backgroundColor: theme['text/body-2']}]} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  area: {alignItems: 'center', justifyContent: 'center', gap: 3, minWidth: 45, minHeight: 45},
  bar: {width: 25, height: 2},
})
