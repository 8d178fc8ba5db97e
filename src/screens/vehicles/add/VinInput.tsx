import {Platform, StyleSheet, View} from 'react-native'

import {Text} from '@/components/Text/Text'
import {TextInput, type TextInputProps} from '@/components/TextInput/TextInput'

import {normalizeVin, VIN_LENGTH} from './normalizeVin'

interface VinInputProps extends Pick<TextInputProps, 'editable' | 'onSubmitEditing'> {
  value: string
  onChange: (vin: string) => void
}

/** An input for a VIN, which counts the characters. */
export function VinInput({onChange, value, ...props}: VinInputProps) {
  function type(text: string) {
    const vin = normalizeVin(text)
    if (vin.length > VIN_LENGTH) return
    // Otherwise Android's keyboard, which may still be composing a word, would insert the old letters again.
    if (Platform.OS === 'android' && /[a-zIOQ]/.test(text)) setTimeout(() => onChange(vin))
    else onChange(vin)
  }
  return (
    <View>
      <TextInput
        {...props}
        accessibilityLabel="Text input field"
        accessibilityHint="Input the vehicle VIN"
        autoCapitalize="characters"
        autoComplete="off"
        autoCorrect={false}
        spellCheck={false}
        value={value}
        onChangeText={type}
        style={styles.input}
      />
      <Text style={styles.counter}>{`${value.length} / ${VIN_LENGTH}`}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  input: {marginTop: 10, paddingRight: 70},
  counter: {position: 'absolute', right: 15, bottom: 18, fontSize: 12, pointerEvents: 'none'},
})
