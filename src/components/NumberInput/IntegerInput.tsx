import {useState} from 'react'

import {
  RightAlignedTextInput,
  type RightAlignedTextInputProps,
} from '@/components/TextInput/RightAlignedTextInput'
import {TextInput, type TextInputProps} from '@/components/TextInput/TextInput'

import {decimalPoint, parseInteger} from './parseInteger'

interface IntegerProps extends Pick<TextInputProps, 'onBlur'> {
  /** Called with an empty text while there is no number. */
  onChangeText?: (value: number | '') => void
  value?: string | number | null
}

type IntegerInputProps = Omit<TextInputProps, keyof IntegerProps> & IntegerProps

/** An input for whole numbers. */
export const IntegerInput = (props: IntegerInputProps) => (
  <TextInput keyboardType="number-pad" {...props} {...useIntegerText(props)} />
)

type RightAlignedIntegerInputProps = Omit<
  RightAlignedTextInputProps,
  keyof IntegerProps | 'InputAs'
> &
  IntegerProps

/** An input for whole numbers at the end of a table row. */
export const RightAlignedIntegerInput = (props: RightAlignedIntegerInputProps) => (
  <RightAlignedTextInput keyboardType="number-pad" {...props} {...useIntegerText(props)} />
)

/** A decimal point stays until the user leaves the field. Removed at once, the decimals typed after it would
 * make the number larger. */
function useIntegerText({onBlur, onChangeText, value}: IntegerProps) {
  const [hasPoint, setHasPoint] = useState(false)
  return {
    value: `${value ?? ''}${hasPoint ? decimalPoint() : ''}`,
    onChangeText(text: string) {
      setHasPoint(text.includes(decimalPoint()))
      onChangeText?.(parseInteger(text))
    },
    onBlur(event: {target: unknown}) {
      setHasPoint(false)
      onBlur?.(event)
    },
  }
}
