import {
  RightAlignedTextInput,
  type RightAlignedTextInputProps,
} from '@/components/TextInput/RightAlignedTextInput'

import {FieldRow} from './FieldRow'

interface TextRowProps extends RightAlignedTextInputProps {
  label: string
  isRequired?: boolean
}

export const TextRow = ({label, isRequired, ...props}: TextRowProps) => (
  <FieldRow label={label} isRequired={isRequired}>
    <RightAlignedTextInput autoCorrect={false} {...props} style={{flex: 1}} />
  </FieldRow>
)
