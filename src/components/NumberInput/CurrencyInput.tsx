import {useReducer, useState} from 'react'
import {StyleSheet, View, type ViewProps} from 'react-native'

import {Text} from '@/components/Text/Text'
import {TextInput} from '@/components/TextInput/TextInput'
import {useTheme} from '@/themes/useTheme'

import {parseCents} from './parseCents'

interface CurrencyInputProps extends ViewProps {
  /** In cents. */
  value: number
  onValueChange: (cents: number) => void
  /** Larger amounts cannot be entered. */
  max?: number
}

interface Selection {
  start: number
  end: number
}

const dollars = new Intl.NumberFormat('en-US', {style: 'currency', currency: 'USD'})

/** An amount in US dollars. Each digit that is typed moves the others up, as on a cash register. */
export function CurrencyInput({
  accessibilityHint = 'Enter currency amount',
  max = Number.MAX_SAFE_INTEGER,
  onValueChange,
  style,
  value,
  ...props
}: CurrencyInputProps) {
  if (!Number.isFinite(value) || value < 0) throw new Error('invalid value property')
  const theme = useTheme()
  const [isFocused, setIsFocused] = useState(false)
  const digits = value === 0 ? '' : String(value)
  // The caret is invisible, so it always stays at the end.
  const [selected, setSelected] = useState<Selection | null>(null)
  const [, drawAgain] = useReducer((times: number) => times + 1, 0)
  const selectDigits = (selection: Selection) => {
    setSelected(selection.start === selection.end ? null : selection)
    if (selection.end !== digits.length) drawAgain()
  }
  return (
    <View {...props} style={[styles.field, style]}>
      <Text style={[styles.amount, isFocused && {color: theme['text/link']}]}>
        {dollars.format(value / 100)}
      </Text>
      <TextInput
        accessibilityLabel="Text input field"
        accessibilityHint={accessibilityHint}
        keyboardType="number-pad"
        value={digits}
        selection={selected ?? {start: digits.length, end: digits.length}}
        onSelectionChange={({nativeEvent}) => selectDigits(nativeEvent.selection)}
        onChangeText={text => {
          setSelected(null)
          const cents = parseCents(text, max)
          if (cents !== null) onValueChange(cents)
        }}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={styles.digits}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  field: {minWidth: '35%', minHeight: 50, justifyContent: 'center'},
  amount: {textAlign: 'right', marginBottom: 0},
  // An invisible input that takes the touches and keys. The user sees the formatted amount behind it.
  digits: {
    ...StyleSheet.absoluteFill,
    height: '100%',
    textAlign: 'right',
    color: 'transparent',
    // Fainter than 0.01, it would get no touches on iPhones.
    opacity: 0.02,
  },
})
