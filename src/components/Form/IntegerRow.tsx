import {RightAlignedIntegerInput} from '@/components/NumberInput/IntegerInput'

import {FieldRow} from './FieldRow'

type IntegerRowProps = Parameters<typeof RightAlignedIntegerInput>[0] & {
  label: string
  isRequired?: boolean
}

export const IntegerRow = ({isRequired, label, ...props}: IntegerRowProps) => (
  <FieldRow label={label} isRequired={isRequired}>
    <RightAlignedIntegerInput {...props} style={{flex: 1}} />
  </FieldRow>
)
