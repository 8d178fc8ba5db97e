import {useEffect, useRef, useState} from 'react'
import {Keyboard, Platform, StyleSheet, View} from 'react-native'

import {TextInput, type TextInputHandle} from '@/components/TextInput/TextInput'
import {useUnsavedChanges} from '@/navigation/host/unsavedChanges'
import {useKeptState} from '@/navigation/host/useKept'

import {emptyBoxes, fillBoxes, LAST_DIGITS} from './lastDigits'

interface LastDigitsInputProps {
  /** Called as soon as every box has a digit. */
  onComplete: (digits: string) => void
}

/** One box for each of the last digits of a number. The focus moves on by itself. */
export function LastDigitsInput({onComplete}: LastDigitsInputProps) {
  const [boxes, setBoxes] = useKeptState('last digits', () => emptyBoxes)
  // Renders new inputs after each attempt, so that the digits stay when the number was wrong: a browser would
  // return the focus to the same last box, and clear it.
  const [completions, setCompletions] = useState(0)
  const inputs = useRef<(TextInputHandle | null)[]>([])
  const nextEmpty = boxes.indexOf('')
  useUnsavedChanges(boxes.some(digit => digit !== ''))
  useEffect(() => inputs.current[nextEmpty]?.focus(), [boxes, nextEmpty])
  // A box is cleared when it gets the focus. If all boxes could be reached with the Tab key, going through them
  // would delete the digits.
  const tabStop = nextEmpty === -1 ? LAST_DIGITS - 1 : nextEmpty

  const fill = (index: number, text: string) => {
    const filled = fillBoxes(boxes, index, text)
    setBoxes(filled)
    if (filled.includes('')) return
    Keyboard.dismiss()
    setCompletions(completions + 1)
    onComplete(filled.join(''))
  }
  return (
    <View role="group" aria-label="Last 6 digits of the IMEI" style={styles.boxes}>
      {boxes.map((digit, index) => (
        <TextInput
          key={`${completions}-${index}`}
          ref={input => {
            inputs.current[index] = input
          }}
          accessibilityLabel={`Digit ${index + 1}`}
          keyboardType="number-pad"
          tabIndex={Platform.OS === 'web' && index !== tabStop ? -1 : undefined}
          value={digit}
          onFocus={() => fill(index, '')}
          onChangeText={text => fill(index, text)}
          onKeyPress={({nativeEvent}) => {
            if (nativeEvent.key === 'Backspace') inputs.current[index - 1]?.focus()
          }}
          style={styles.box}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  boxes: {flexDirection: 'row', gap: 6},
  box: {
    flex: 1,
    minWidth: 0,
    padding: 0,
    paddingHorizontal: 0,
    fontSize: 26,
    textAlign: 'center',
  },
})
