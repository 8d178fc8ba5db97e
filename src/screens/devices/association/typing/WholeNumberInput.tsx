import {useEffect} from 'react'
import {Keyboard} from 'react-native'

import {TextInput} from '@/components/TextInput/TextInput'
import {useUnsavedChanges} from '@/navigation/host/unsavedChanges'
import {useKeptState} from '@/navigation/host/useKept'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

export const IMEI_LENGTH = 15

const BEGINNING = {start: 0, end: 0}

interface WholeNumberInputProps {
  /** The digits that the user has typed before. He adds the ones in front of them. */
  lastDigits: string
  /** Called as soon as all digits are there. */
  onComplete: (digits: string) => void
}

export function WholeNumberInput({lastDigits, onComplete}: WholeNumberInputProps) {
  const [digits, setDigits] = useKeptState('whole number', () => lastDigits)
  const isUntouched = digits === lastDigits
  useUnsavedChanges(digits !== '')
  const complete = useLatestCallback(onComplete)
  useEffect(() => {
    if (digits.length !== IMEI_LENGTH) return
    Keyboard.dismiss()
    complete(digits)
  }, [digits, complete])
  return (
    <TextInput
      autoFocus
      accessibilityLabel="Full IMEI"
      placeholder="Full IMEI"
      keyboardType="number-pad"
      value={digits}
      selection={isUntouched ? BEGINNING : undefined}
      onChangeText={text => {
        const typed = text.replaceAll(/\D/g, '')
        // A pasted whole number also contains the last digits.
        const isWhole = isUntouched && typed.length === IMEI_LENGTH + lastDigits.length
        const next = isWhole ? typed.slice(0, IMEI_LENGTH) : typed
        if (next.length <= IMEI_LENGTH) setDigits(next)
      }}
      style={{fontSize: 18, textAlign: 'center'}}
    />
  )
}
