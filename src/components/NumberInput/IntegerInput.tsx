import {
  RightAlignedTextInput,
  type RightAlignedTextInputProps,
} from '@/components/TextInput/RightAlignedTextInput'
import {TextInput, type TextInputProps} from '@/components/TextInput/TextInput'

import {parseInteger} from './parseInteger'

type OnChangeInteger = (value: number | '') => void

interface IntegerInputProps extends Omit<TextInputProps, 'onChangeText' | 'value'> {
  /** Called with the empty text while there is no number. */
  onChangeText?: OnChangeInteger
  value?: string | number | null
}

/** Takes whole numbers. */
export const IntegerInput = ({onChangeText, value, ...props}: IntegerInputProps) => (
  <TextInput
    keyboardType="number-pad"
    {...props}
    value={value == null ? undefined : String(value)}
    onChangeText={text => onChangeText?.(parseInteger(text))}
  />
)

interface RightAlignedIntegerInputProps
  extends Omit<RightAlignedTextInputProps, 'onChangeText' | 'InputAs'> {
  onChangeText?: OnChangeInteger
}

/** The same at the end of a table row. */
export const RightAlignedIntegerInput = ({
  onChangeText,
  ...props
}: RightAlignedIntegerInputProps) => (
  <RightAlignedTextInput
    keyboardType="number-pad"
    {...props}
    onChangeText={text => onChangeText?.(parseInteger(text))}
  />
)
