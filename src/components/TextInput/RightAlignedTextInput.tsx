import type {ComponentType} from 'react'
import {StyleSheet} from 'react-native'

import {TextInput, type TextInputProps} from './TextInput'

export interface RightAlignedTextInputProps extends Omit<TextInputProps, 'value'> {
  InputAs?: ComponentType<TextInputProps>
  value?: string | number | null
}

/** The input at the end of a table row. */
export const RightAlignedTextInput = ({
  InputAs = TextInput,
  onChangeText,
  style,
  value,
  ...props
}: RightAlignedTextInputProps) => (
  <InputAs
    {...props}
    value={withVisibleBlank(String(value ?? ''))}
    onChangeText={text => onChangeText?.(text.replaceAll('\u00a0', ' '))}
    style={[styles.value, style]}
  />
)

/** iOS does not show a blank at the end of right-aligned text, as if the key had not worked. */
const withVisibleBlank = (text: string) => text.replace(' ', '\u00a0')

const styles = StyleSheet.create({
  // A long label wraps instead of filling the whole row.
  value: {flex: 1, minWidth: '35%', paddingLeft: 10, textAlign: 'right'},
})
