import {FieldRow} from '@/components/Form/FieldRow'
import {RightAlignedIntegerInput} from '@/components/NumberInput/IntegerInput'

type IntegerRowProps = Parameters<typeof RightAlignedIntegerInput>[0] & {label: string}

export const IntegerRow = ({label, ...props}: IntegerRowProps) => (
  <FieldRow label={label}>
    <RightAlignedIntegerInput {...props} style={{flex: 1}} />
  </FieldRow>
)
